import { shopData } from '../content/shop.ts';
import { ContentPage } from '../frame/content-page.tsx';
import { Island } from '../frame/island.tsx';
import { PageHead } from '../frame/page-head.tsx';
import type { LandingPage } from '../frame/render-page.tsx';
import { ScriptNotice } from '../frame/script-notice.tsx';
import { MurvelShop } from './murvel-shop.tsx';

export const shopPage: LandingPage = {
  head: (
    <PageHead
      title="Die Lagerfeuertasse – Murvels Shop"
      description="Kalt ist auf ihr Nacht, warm sitzen alle am Feuer: die Tasse für lange Abende im Chat. Versand kostenlos."
      canonical="/shop/"
      hasIcon
    />
  ),
  body: (
    <ContentPage>
      <Island name="MurvelShop" component={MurvelShop} props={{ data: shopData }} />
      <ScriptNotice />
    </ContentPage>
  ),
};
