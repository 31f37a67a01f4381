/*
 * Provides the two parts of a loyalty warning: a bordered level icon and a strip with a text. Both
 * take their color from the same table by the kind of warning, and each is a button of its own.
 * The icon opens the loyalty system, while the strip opens the shop.
 */
import { $EvergreenDataService } from '#apps/service-ids.ts';
import { createInjectedComponent, declareProps } from '#core/container/injected-component.tsx';
import { FormattedMessage } from '#core/i18n/formatted-message.tsx';
import { useOpenApp } from '#shell/commands/use-open-app.ts';
import { getPressableDomProps } from '#ui/layout/press.ts';
import { Text } from '#ui/text/text.tsx';
import { resolveColor } from '#ui/theme/resolve-token.ts';
import { useTheme } from '#ui/theme/theme-scope.tsx';
import { findLoyaltyLevel, type LoyaltyWarning, loyaltyWarningColors } from './loyalty.ts';
import { murvelDisplayTexts } from './murvel-display-texts.ts';
import { MurvelStrip } from './murvel-strip.tsx';

/** The icon of the loyalty level that the member is about to lose. */
export const LoyaltyIcon = createInjectedComponent(
  {
    name: 'LoyaltyIcon',
    inject: { evergreen: $EvergreenDataService },
    props: declareProps<{ warning: LoyaltyWarning }>(),
  },
  function LoyaltyIcon({ evergreen, warning }) {
    const theme = useTheme();
    const openApp = useOpenApp();
    // The level may not be found; the image then has no source and an empty alternative text.
    const level = findLoyaltyLevel(evergreen.data.loyalty.currentLevel);
    // `style` is taken out to be merged with the border color. Left in `press`, which is spread
    // last, it would replace the whole style.
    const { style, ...press } = getPressableDomProps({ pointerCallback: () => openApp('/loyaltySystem open') });
    return (
      <span
        className="LoyaltyIcon"
        style={{ ...style, borderColor: resolveColor(loyaltyWarningColors[warning], theme) }}
        {...press}
      >
        <img src={level?.iconUrl} alt={level?.name ?? ''} width={16} height={16} />
      </span>
    );
  },
);

interface LoyaltyStripProps {
  warning: LoyaltyWarning;
  location: 'top' | 'bottom';
  /**
   * 0 lets the strip become narrower than its text; undefined leaves the width to `MurvelStrip`.
   */
  minWidth?: number | undefined;
}

export function LoyaltyStrip({ warning, location, minWidth }: LoyaltyStripProps) {
  const openApp = useOpenApp();
  // Used twice in the ticker below. The second copy is hidden from screen readers, so that they
  // read the warning once.
  const text = (
    <Text type="tiny" bold>
      <FormattedMessage id={murvelDisplayTexts[warning]} />
    </Text>
  );
  return (
    <div
      className="LoyaltyStrip"
      {...getPressableDomProps({ pointerCallback: () => openApp('/buymurvel sid~LoyaltySystemLabel') })}
    >
      <MurvelStrip color={loyaltyWarningColors[warning]} location={location} minWidth={minWidth}>
        <div className="ticker">
          {text}
          <span aria-hidden>{text}</span>
        </div>
      </MurvelStrip>
    </div>
  );
}
