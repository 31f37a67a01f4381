import type { ComponentChildren } from 'preact';
import { ButtonLink } from '../common/button.tsx';
import { Text } from '../common/text.tsx';
import { DensityPicture } from './density-picture.tsx';
import { HeroPicture } from './hero-picture.tsx';
import { TrustBar } from './trust-bar.tsx';

interface PageFrameProps {
  page: 'start' | 'login';
  headerButton: { label: string; href: string };
  children?: ComponentChildren;
}

/** What the start page and the login page have in common, around the island that each of them is for. */
export function PageFrame({ page, headerButton, children }: PageFrameProps) {
  return (
    <div class={`page page-${page}`}>
      <HeroPicture page={page} />
      <header class="page-header dark-content">
        <a class="page-logo" href="/landing-page/index.html" aria-label="Zurück zur Starseite">
          <DensityPicture name="logo" width={140} height={36} alt="Murvels" />
        </a>
        <ButtonLink type="secondary" href={headerButton.href}>
          {headerButton.label}
        </ButtonLink>
      </header>
      <main class="page-main">
        {page === 'start' && <DensityPicture class="page-friends" name="friends" width={260} height={112} alt="" />}
        <p class="page-tagline">Unser Chat bringt Menschen näher zusammen.</p>
        <div class="page-island">{children}</div>
      </main>
      <ProtectionNotice />
      <TrustBar />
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
