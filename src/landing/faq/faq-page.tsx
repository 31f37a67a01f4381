/*
 * Puts together the page with frequent questions from its head and a body in the frame for longer
 * content. Only the Accordion goes through Island, which receives the component and its props
 * separately instead of a finished element. The questions themselves come from the content folder.
 */
import { ButtonLink } from '../common/button.tsx';
import { Text } from '../common/text.tsx';
import { questions } from '../content/faq.ts';
import { ContentPage } from '../frame/content-page.tsx';
import { Island } from '../frame/island.tsx';
import { PageHead } from '../frame/page-head.tsx';
import type { LandingPage } from '../frame/render-page.tsx';
import { Accordion } from './accordion.tsx';

/**
 * The elements are created once, when the module loads, so nothing in them can depend on the
 * visitor.
 */
export const faqPage: LandingPage = {
  head: (
    <PageHead
      title="Fragen und Antworten – Murvels"
      description="Was kostet Murvels, wie komme ich hinein, und was mache ich, wenn ich mein Passwort vergessen habe? Hier stehen die Antworten."
      canonical="/faq/"
      hasIcon
    />
  ),
  body: (
    <ContentPage>
      <div class="faq">
        <Text as="h1" type="headline">
          Gut, dass du fragst!
        </Text>
        <Text as="p" state="secondary">
          Das hier wollten schon viele vor dir wissen.
        </Text>
        <Island name="Accordion" component={Accordion} props={{ items: questions }} />
        <ButtonLink href="/landing-page/index.html">Jetzt dabei sein</ButtonLink>
      </div>
    </ContentPage>
  ),
};
