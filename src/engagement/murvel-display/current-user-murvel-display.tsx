/*
 * Reads the member's balance, the loyalty state and the active happy hour from services, and turns
 * them into one `balance` object. The `type` prop picks the layout that gets it: vertical,
 * horizontal, or the bare amount with a plus sign. An invisible layer over the layout takes the
 * presses, logs them and opens the shop.
 */
import { $EvergreenDataService } from '#apps/service-ids.ts';
import { $UserService } from '#connection/service-ids.ts';
import { createInjectedComponent, declareProps } from '#core/container/injected-component.tsx';
import { type AbbreviationMode, formatAbbreviatedNumber } from '#core/i18n/abbreviated-number.ts';
import { $FirebaseAnalyticsService, $I18n } from '#core/service-ids.ts';
import { useOpenApp } from '#shell/commands/use-open-app.ts';
import { Box } from '#ui/layout/box.tsx';
import { getPressableProps } from '#ui/layout/press.ts';
import { Text } from '#ui/text/text.tsx';
import { colorToRgba } from '#ui/theme/color.ts';
import { $PromotionService } from '../promotion/service-ids.ts';
import { BuySign } from './buy-sign.tsx';
import { HorizontalBalance } from './horizontal-balance.tsx';
import { murvelDisplayTexts } from './murvel-display-texts.ts';
import { VerticalBalance } from './vertical-balance.tsx';
import './murvel-display.css';

interface CurrentUserMurvelDisplayProps {
  type: 'normal' | 'vertical' | 'amountOnly';
  numberFormat: AbbreviationMode;
  /**
   * Leaving this out differs from "none": it gives the default background with white text, while
   * "none" and "light" give text in the theme's colors.
   */
  background?: 'light' | 'none';
  /** Keeps the coin from changing its picture. */
  staticIcon?: boolean;
  /**
   * The first argument of the logged event. The item id is the second, with "MurvelCount_Clicked"
   * as its default.
   */
  firebaseContentType: string;
  firebaseItemId?: string;
  /** Warns when the member is about to lose points or a level of the loyalty system. */
  showLoyaltySystemLabels?: boolean;
  showLoyaltySystemIcon?: boolean;
  /**
   * Like `staticIcon` and `showLoyaltySystemIcon`, this has an effect with the type "normal"
   * alone.
   */
  happyHourBannerLocation?: 'none' | 'top' | 'bottom';
}

/** Shows the member's Murvel balance. Pressing it opens the shop. */
export const CurrentUserMurvelDisplay = createInjectedComponent(
  {
    name: 'CurrentUserMurvelDisplay',
    inject: {
      analytics: $FirebaseAnalyticsService,
      evergreen: $EvergreenDataService,
      i18n: $I18n,
      promotions: $PromotionService,
      users: $UserService,
    },
    props: declareProps<CurrentUserMurvelDisplayProps>(),
  },
  function CurrentUserMurvelDisplay({ analytics, evergreen, i18n, promotions, users, ...props }) {
    const openApp = useOpenApp({ shouldUseOspraIfAvailable: true });
    const { currentUser } = users;
    // Without a current user there is no balance to show. Hooks must stay above this return,
    // because React needs the same hooks on each render.
    if (!currentUser) return null;

    const { murvelAmount } = currentUser;
    const { state } = evergreen.data.loyalty;
    const happyHour = promotions.activeHappyHour;
    // Decides both the text color and the `content-is-dark` class, so that the two can't disagree.
    const usesThemeColors = props.type === 'amountOnly' || props.background !== undefined;
    // An amount that isn't a number yet becomes an empty string, for which no text element is
    // created below. A balance of 0 is a number and is shown.
    const amount =
      typeof murvelAmount === 'number' ? formatAbbreviatedNumber(murvelAmount, props.numberFormat, i18n) : '';
    // Spread into the vertical and the horizontal layout alike. The warning stays undefined unless
    // the caller asks for the labels and the loyalty state is something other than "OK".
    const balance = {
      amount: amount && (
        <Text type={props.type === 'amountOnly' ? 'body1' : 'body2'} state={usesThemeColors ? undefined : 'white'}>
          {amount}
        </Text>
      ),
      happyHour,
      warning: props.showLoyaltySystemLabels && state !== 'OK' ? state : undefined,
    };
    const openShop = () => {
      analytics.logEvent(props.firebaseContentType, props.firebaseItemId ?? 'MurvelCount_Clicked');
      openApp('/buymurvel sid~MurvelDisplay');
    };
    // The `--happy-hour` variable is set on the outermost element so that the elements inside
    // inherit it; the buy sign uses it as its background.
    return (
      <div
        className={`MurvelDisplay ${usesThemeColors ? '' : 'content-is-dark'} ${props.type}`}
        style={{ '--happy-hour': colorToRgba(happyHour?.color) } as React.CSSProperties}
      >
        {props.type === 'vertical' && <VerticalBalance {...balance} />}
        {props.type === 'amountOnly' && (
          <>
            {balance.amount}
            <BuySign isHappyHour={Boolean(happyHour)} />
          </>
        )}
        {props.type === 'normal' && (
          <HorizontalBalance
            {...balance}
            background={props.background ?? 'default'}
            staticIcon={props.staticIcon}
            showLoyaltySystemIcon={props.showLoyaltySystemIcon ?? true}
            stripLocation={props.happyHourBannerLocation ?? 'none'}
          />
        )}
        {/* Covers everything but the warnings, which are buttons of their own. */}
        <Box
          className="cover"
          {...getPressableProps({ pointerCallback: openShop })}
          ariaLabel={i18n.format(murvelDisplayTexts.buy, { amount })}
        />
      </div>
    );
  },
);
