import { ButtonLink } from '../common/button.tsx';
import { DensityPicture } from './density-picture.tsx';

export interface HeaderButton {
  label: string;
  href: string;
}

/** Leads back to the start, and to where most who are here by mistake wanted to go. */
export function PageHeader({ button }: { button: HeaderButton }) {
  return (
    <header class="page-header dark-content">
      <a class="page-logo" href="/landing-page/index.html" aria-label="Zurück zur Starseite">
        <DensityPicture name="logo" width={140} height={36} alt="Murvels" />
      </a>
      <ButtonLink type="secondary" href={button.href}>
        {button.label}
      </ButtonLink>
    </header>
  );
}
