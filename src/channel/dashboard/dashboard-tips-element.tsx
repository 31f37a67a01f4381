/*
 * Renders the due tips as a titled group of cards, or nothing if there are none. The model
 * supplies the list and carries out what a card reports: following a tip or hiding it. The layout
 * picks the kind of card and also serves as a class name.
 */
import { useLogEvent } from '#core/analytics/use-log-event.ts';
import { createInjectedComponent, declareProps } from '#core/container/injected-component.tsx';
import { defineTexts } from '#core/i18n/define-texts.ts';
import { $I18n } from '#core/service-ids.ts';
import { Text } from '#ui/text/text.tsx';
import type { DashboardLayout } from './dashboard-screen.tsx';
import { ShownTipsModel } from './shown-tips-model.ts';
import { TipCardDesktop } from './tip-card-desktop.tsx';
import { TipCardMobile } from './tip-card-mobile.tsx';

const texts = defineTexts({
  title: { id: 'channel.dashboard.tips.title', de: 'Jetzt ausprobieren', en: 'Try now' },
});

const trackingContentType = 'Dashboard_Hints';

/** Shows up to two tips: things that the member hasn't tried yet, or urgent ones. */
export const DashboardTipsElement = createInjectedComponent(
  {
    name: 'DashboardTipsElement',
    model: ShownTipsModel,
    inject: { i18n: $I18n },
    props: declareProps<{ readonly layout: DashboardLayout }>(),
  },
  function DashboardTipsElement({ model, i18n, layout }) {
    // Must stay above the early return, because React needs the same hooks in each render.
    const logEvent = useLogEvent();
    if (model.tips.length === 0) return null;
    return (
      <section className={`DashboardTips ${layout}`}>
        <Text type="tiny" state="tertiary" bold>
          {i18n.format(texts.title).toUpperCase()}
        </Text>
        <div className="cards">
          {model.tips.map(tip => {
            const follow = () => {
              logEvent(trackingContentType, `${tip.id}_Clicked`);
              model.follow(tip);
            };
            const skip = () => {
              logEvent(trackingContentType, `${tip.id}_Skipped`);
              model.hide(tip);
            };
            // The key ties a card to its tip. A swiped card is moved and made inert directly in
            // the DOM, and without the key the next tip could take over that element.
            return layout === 'desktop' ? (
              <TipCardDesktop key={tip.id} id={tip.id} onPress={follow} onClose={() => model.hide(tip)} />
            ) : (
              <TipCardMobile key={tip.id} id={tip.id} onPress={follow} onSwipedOut={skip} />
            );
          })}
        </div>
      </section>
    );
  },
);
