import type { ComponentChildren } from 'preact';
import { DensityPicture } from './density-picture.tsx';
import { PageHeader } from './page-header.tsx';

const legalPages = [
  { label: 'AGB', href: '/agb' },
  { label: 'Datenschutz', href: '/datenschutz' },
  { label: 'Impressum', href: '/impressum' },
];

/** The frame for pages with longer content: a sheet on top of the lights, with friends looking over its edge. */
export function ContentPage({ children }: { children?: ComponentChildren }) {
  return (
    <div class="content-page">
      <DensityPicture class="content-lights" name="lights-992" width={992} height={300} alt="" />
      <PageHeader />
      <main class="content-sheet">
        <DensityPicture class="content-friends" name="friends" width={260} height={112} alt="" />
        {children}
      </main>
      <footer class="content-footer">
        {legalPages.map(({ label, href }) => (
          <a key={href} href={href}>
            {label}
          </a>
        ))}
      </footer>
    </div>
  );
}
