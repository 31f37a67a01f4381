import { ButtonLink } from '../common/button.tsx';
import { DensityPicture } from './density-picture.tsx';

const buttons = {
  login: { label: 'Einloggen', href: '/landing-page/login/index.html' },
  registration: { label: 'Registrieren', href: '/landing-page/index.html' },
};

export type HeaderButton = keyof typeof buttons;

/** The header with a link to the start page, and a button to the login or the registration. */
export function PageHeader({ button = 'login' }: { button?: HeaderButton }) {
  const { label, href } = buttons[button];
  return (
    <header class="page-header dark-content">
      <a class="page-logo" href="/landing-page/index.html" aria-label="Zurück zur Starseite">
        <DensityPicture name="logo" width={140} height={36} alt="Murvels" />
      </a>
      <ButtonLink type="secondary" href={href}>
        {label}
      </ButtonLink>
    </header>
  );
}
