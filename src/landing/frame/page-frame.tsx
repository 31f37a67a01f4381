/*
 * Lays out the markup that the start and login pages share, with no state of its own. The page's
 * own content comes in as children and is placed inside main, below the tagline; the picture and
 * the header get their variant from the props.
 */
import type { ComponentChildren } from 'preact';
import { RichTextRender } from '../common/rich-text.tsx';
import { protectionNotice } from '../content/protection-notice.ts';
import { HeroPicture } from './hero-picture.tsx';
import { type HeaderButton, PageHeader } from './page-header.tsx';
import { ScriptNotice } from './script-notice.tsx';
import { TrustBar } from './trust-bar.tsx';

interface PageFrameProps {
  /**
   * Also becomes part of the class name, such as `page-login`, so styles can differ between the
   * pages.
   */
  page: 'start' | 'login';
  /**
   * If left out, PageHeader shows its login button, so the login page has to pass "registration".
   */
  headerButton?: HeaderButton;
  children?: ComponentChildren;
}

/** The common frame of the start page and the login page. */
export function PageFrame({ page, headerButton, children }: PageFrameProps) {
  return (
    <div class={`page page-${page}`}>
      <HeroPicture page={page} />
      <PageHeader button={headerButton} />
      <main class="page-main">
        <p class="page-tagline">Unser Chat bringt Menschen näher zusammen.</p>
        <div class="page-island">{children}</div>
      </main>
      <div class="page-notice">
        <RichTextRender block={{ text: protectionNotice }} />
      </div>
      <TrustBar />
      <ScriptNotice />
    </div>
  );
}
