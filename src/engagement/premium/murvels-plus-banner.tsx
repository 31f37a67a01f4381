/*
 * Shows a pressable line that leads to the premium shop, either inviting to a membership or
 * counting down a free one. isInvited first decides from the user's two end times whether the
 * banner appears at all. InvitationText then picks the message by the remaining bonus. The
 * component renders again as time passes, because both decisions depend on the clock as well as on
 * the user.
 */
import { $UserService } from '#connection/service-ids.ts';
import type { CurrentUser } from '#connection/user/user-service.ts';
import { createInjectedComponent, declareProps } from '#core/container/injected-component.tsx';
import { defineTexts } from '#core/i18n/define-texts.ts';
import { FormattedMessage } from '#core/i18n/formatted-message.tsx';
import { useOpenApp } from '#shell/commands/use-open-app.ts';
import { IconChevronRight } from '#ui/icons/icons.ts';
import { getPressableDomProps } from '#ui/layout/press.ts';
import { Text } from '#ui/text/text.tsx';
import { useContentClass } from '#ui/theme/theme-scope.tsx';
import { useNow } from '../promotion/countdown.ts';
import { getPlusBonusRemaining } from './plus-bonus-remaining.ts';
import { premiumShopCommand } from './premium-shop-command.ts';
import './premium.css';

/** {badge} is the brand label of the membership. */
const bannerTexts = defineTexts({
  invitation: {
    id: 'murvelsplus.banner',
    de: 'Mehr Vorteile mit {badge} genießen',
    en: 'Enjoy more benefits with {badge}',
  },
  bonusDays: {
    id: 'murvelsplus.banner.bonus.days',
    de: 'Dein kostenloses {badge} Abo läuft noch {bonusDays, plural, one {# Tag} other {# Tage}}!',
    en: 'Your free {badge} subscription is still valid for {bonusDays, plural, one {# day} other {# days}}!',
  },
  bonusHours: {
    id: 'murvelsplus.banner.bonus.hours',
    de: 'Dein kostenloses {badge} Abo läuft noch {bonusHours}h!',
    en: 'Your free {badge} subscription is still valid for {bonusHours}h!',
  },
});

/** Members whose free membership ended longer ago than this (in ms) are no longer invited. */
const REMINDER_PERIOD = 7 * 24 * 3_600_000;

interface MurvelsPlusBannerProps {
  /** Shows the banner even if the free membership ended long ago. */
  alwaysVisibleWithoutMurvelsPlus?: boolean;
}

/** Invites members without a paid membership to the premium shop, or counts their free one down. */
export const MurvelsPlusBanner = createInjectedComponent(
  { name: 'MurvelsPlusBanner', inject: { users: $UserService }, props: declareProps<MurvelsPlusBannerProps>() },
  function MurvelsPlusBanner({ users: { currentUser }, alwaysVisibleWithoutMurvelsPlus = false }) {
    const contentClass = useContentClass('accent');
    const openApp = useOpenApp();
    useNow(60_000); // updates the countdown of a free membership
    // The hooks above have to run on every render, so this early return must stay below them.
    if (!currentUser || !isInvited(currentUser, alwaysVisibleWithoutMurvelsPlus)) return null;
    return (
      <div
        className={`MurvelsPlusBanner ${contentClass}`}
        {...getPressableDomProps({ pointerCallback: () => openApp(premiumShopCommand) })}
      >
        <Text type="tiny" bold numberOfLines={1}>
          <InvitationText user={currentUser} />
        </Text>
        <IconChevronRight />
      </div>
    );
  },
);

/**
 * The paid membership is checked first, so that it hides the banner whatever the other values are.
 */
function isInvited(user: CurrentUser, isAlwaysVisible: boolean): boolean {
  // A missing end time counts as 0 and thus as expired. Number turns the stored value into
  // milliseconds that can be compared with Date.now().
  if (Number(user.murvelsPlusActiveUntil ?? 0) > Date.now()) return false;
  const bonusEnd = user.murvelsPlusBonusDaysActiveUntil;
  // Someone who never had a free membership is invited. While one is running, the difference is
  // negative and so within the period, which keeps the countdown visible. After the end, 3 days
  // (259,200,000 ms) are within the 604,800,000 ms of the period, but 8 days (691,200,000 ms) are
  // not, and then only isAlwaysVisible brings the banner up.
  return isAlwaysVisible || !bonusEnd || Date.now() - Number(bonusEnd) <= REMINDER_PERIOD;
}

/**
 * Gets the unit and amount from getPlusBonusRemaining, and each unit has its own message with its
 * own placeholder name. An amount of 1 in days reads "1 day", while hours are abbreviated and need
 * no plural.
 */
function InvitationText({ user }: { user: CurrentUser }) {
  const badge = <MurvelsPlusLabel key="badge" />;
  const bonus = getPlusBonusRemaining(user);
  // There is no default, so a further format needs its own case here to show a text.
  switch (bonus.format) {
    case 'days':
      return <FormattedMessage id={bannerTexts.bonusDays} values={{ badge, bonusDays: bonus.amount }} />;
    case 'hours':
      return <FormattedMessage id={bannerTexts.bonusHours} values={{ badge, bonusHours: bonus.amount }} />;
    case 'none':
      return <FormattedMessage id={bannerTexts.invitation} values={{ badge }} />;
  }
}

/** The brand label of the premium membership, for use within a text. */
function MurvelsPlusLabel() {
  // The label is fixed text instead of a message, so it reads the same in every language and is
  // inserted where a translation has {badge}.
  return (
    <span className="MurvelsPlusPill content-is-dark">
      <Text type="tiny" bold textAlign="center">
        MURVELS PLUS
      </Text>
    </span>
  );
}
