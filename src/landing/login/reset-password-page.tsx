import { resetPasswordData } from '../content/reset-password.ts';
import { Island } from '../frame/island.tsx';
import { PageFrame } from '../frame/page-frame.tsx';
import { PageHead } from '../frame/page-head.tsx';
import type { LandingPage } from '../frame/render-page.tsx';
import { ResetPassword } from './reset-password.tsx';

export const resetPasswordPage: LandingPage = {
  head: <PageHead title="Neues Passwort – Murvels" description="Lege ein neues Passwort für deinen Account fest." />,
  body: (
    <PageFrame page="login">
      <Island name="ResetPassword" component={ResetPassword} props={{ data: resetPasswordData }} />
    </PageFrame>
  ),
};
