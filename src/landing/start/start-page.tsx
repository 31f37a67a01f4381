import { ButtonLink } from '../common/button.tsx';
import { Text } from '../common/text.tsx';
import { PageFrame } from '../frame/page-frame.tsx';
import { PageHead } from '../frame/page-head.tsx';
import type { LandingPage } from '../frame/render-page.tsx';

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
    <PageFrame page="start" headerButton={{ label: 'Einloggen', href: '/landing-page/login/index.html' }}>
      <div class="welcome">
        <Text as="h1" type="headline">
          Willkommen bei Murvels!
        </Text>
        <Text as="p" state="secondary">
          Schön, dass du da bist. Im Chat sind immer ein paar nette Leute wach.
        </Text>
        <ButtonLink href="/landing-page/login/index.html">Einloggen</ButtonLink>
      </div>
    </PageFrame>
  ),
};
