import type { ComponentChildren } from 'preact';
import { Text } from '../common/text.tsx';
import { HeroPicture } from './hero-picture.tsx';
import { type HeaderButton, PageHeader } from './page-header.tsx';
import { ScriptNotice } from './script-notice.tsx';
import { TrustBar } from './trust-bar.tsx';

interface PageFrameProps {
  page: 'start' | 'login';
  headerButton: HeaderButton;
  children?: ComponentChildren;
}

/** What the start page and the login page have in common, around the island that each of them is for. */
export function PageFrame({ page, headerButton, children }: PageFrameProps) {
  return (
    <div class={`page page-${page}`}>
      <HeroPicture page={page} />
      <PageHeader button={headerButton} />
      <main class="page-main">
        <p class="page-tagline">Unser Chat bringt Menschen näher zusammen.</p>
        <div class="page-island">{children}</div>
      </main>
      <ProtectionNotice />
      <TrustBar />
      <ScriptNotice />
    </div>
  );
}

function ProtectionNotice() {
  return (
    <div class="page-notice dark-content">
      <Text type="tiny" state="primary">
        Diese Seite ist durch ReCaptcha geschützt und es gelten die Google{' '}
        <a href="https://policies.google.com/privacy" target="_blank" rel="noreferrer">
          Datenschutzerklärung
        </a>{' '}
        und{' '}
        <a href="https://policies.google.com/terms" target="_blank" rel="noreferrer">
          AGB
        </a>
        .
      </Text>
    </div>
  );
}
