import { registrationData } from '../content/registration.ts';
import { Island } from '../frame/island.tsx';
import { PageFrame } from '../frame/page-frame.tsx';
import { PageHead } from '../frame/page-head.tsx';
import type { LandingPage } from '../frame/render-page.tsx';
import { Registration } from '../registration/registration.tsx';

export const startPage: LandingPage = {
  head: (
    <PageHead
      title="Murvels Chat - Im Chatroom kostenlos chatten und spielen"
      description="Die größte deutsche Chat-Community - seit über 20 Jahren. Jetzt kostenlos anmelden und im Chatroom sofort online gratis chatten, flirten & spielen."
      canonical="/"
      hasIcon
    />
  ),
  body: (
    <PageFrame page="start">
      <Island
        name="Registration"
        component={Registration}
        props={{
          branch: 'main',
          recaptchaToken: import.meta.env.VITE_RECAPTCHA_SITE_KEY ?? '',
          data: registrationData,
        }}
      />
    </PageFrame>
  ),
};
