/*
 * Shows the floating button on another member's profile, which unfolds into a menu of actions, and
 * logs how it is used. Each tab with a dial has its own `SpeedDial`, but they share one open flag,
 * and only the dial of the active tab may be open and receives options. The options come from
 * `useMemberActions`, with the private message added here. Pressing one logs it, runs it and then
 * closes the menu if the action asks for that.
 */
import { useRef } from 'react';
import { isTolvar } from '#connection/user/is-tolvar.ts';
import { AnalyticsCategory } from '#core/analytics/analytics-category.ts';
import { useLogEvent } from '#core/analytics/use-log-event.ts';
import { useService } from '#core/container/container-context.ts';
import { deepMerge } from '#core/foundation/deep-merge.ts';
import { defineTexts } from '#core/i18n/define-texts.ts';
import { usePressWithService } from '#core/modules/use-service-loader.ts';
import { $I18n } from '#core/service-ids.ts';
import { $MessengerMiniChatService } from '#messenger/service-ids.ts';
import { $ViewService } from '#shell/service-ids.ts';
import { FabSwitcher } from '#ui/controls/fab.tsx';
import { SpeedDial, useSpeedDial } from '#ui/controls/speed-dial.tsx';
import { IconMessage } from '#ui/icons/navigation-icons.ts';
import { Image } from '#ui/media/image.tsx';
import actionsPicture from '#ui/pictures/profile/actions.svg';
import { $SnackbarService } from '#ui/service-ids.ts';
import { ZIndexLayer } from '#ui/theme/tokens.ts';
import { PressableBackground } from '#ui/transitions/pressable-background.tsx';
import { profileViewId } from '../service-ids.ts';
import type { ProfileUser } from '../view/profile-data.ts';
import { useProfileScreen } from '../view/profile-screen.ts';
import { type MemberAction, useMemberActions } from './use-member-actions.ts';

const texts = defineTexts({
  actions: {
    id: 'profile.fab-menu.icon-alt',
    de: 'Symbol, das mögliche Aktionen anzeigt',
    en: 'Icon that displays possible actions',
  },
  sendMessage: { id: 'profile.fab-menu.send-message', de: 'Private Nachricht senden', en: 'Send private message' },
});

/** The indexes of the tabs with a dial. The admin tab has none. */
const tabsWithDial = [0, 1, 2];

interface ProfileActionsSpeedDialProps {
  user: ProfileUser;
  /**
   * May be undefined. The message option is offered even then, but pressing it only shows an
   * error.
   */
  conversationId: string | undefined;
}

export function ProfileActionsSpeedDial({ user, conversationId }: ProfileActionsSpeedDialProps) {
  const i18n = useService($I18n);
  const { activeTabIndex } = useProfileScreen();
  const { speedDialProps, backdropProps } = useSpeedDial();
  const logEvent = useLogEvent();
  const report = (item: string) => logEvent(AnalyticsCategory.ProfileProfileview, item);

  // Holds the state that was reported last, in a ref because nothing on screen depends on it.
  // `change` can be called with the state that the dial already has: the calls true, true, false
  // log one `FAB_Opened` and one `FAB_Closed`. As it starts with false, closing a dial that was
  // never open logs nothing.
  const wasOpen = useRef(false);
  const change = (isOpen: boolean) => {
    speedDialProps.onChange(isOpen);
    if (isOpen !== wasOpen.current) report(isOpen ? 'FAB_Opened' : 'FAB_Closed');
    wasOpen.current = isOpen;
  };
  const actions = useProfileActions(user, conversationId, () => speedDialProps.onChange(false));
  return (
    <>
      <PressableBackground {...backdropProps} zIndex={ZIndexLayer.OVER_TITLE_BAR} />
      <FabSwitcher activeIndex={activeTabIndex} anchor="bottom-right" zIndex={ZIndexLayer.OVER_TITLE_BAR}>
        {tabsWithDial.map(tab => (
          <SpeedDial
            key={tab}
            open={speedDialProps.open && tab === activeTabIndex}
            onChange={change}
            ariaLabel={i18n.format(texts.actions)}
            openIcon={<Image src={actionsPicture} size={48} />}
          >
            {(tab === activeTabIndex ? actions : []).map(({ text, icon: Icon, report: name, run, closesMenu }) => (
              <SpeedDial.Option
                key={name}
                label={text}
                icon={<Icon size="large" />}
                onPress={() => {
                  // The action's own `report` was renamed to `name` above, because `report` is the
                  // logging function here. A kiss is logged as `FAB_Kiss`. The name is also the
                  // React key, so two options of the dial must not share one.
                  report(`FAB_${name}`);
                  run();
                  // `run` returns nothing to wait for, so the menu closes while a request may
                  // still be under way.
                  if (closesMenu) change(false);
                }}
              />
            ))}
          </SpeedDial>
        ))}
      </FabSwitcher>
    </>
  );
}

/** Returns the actions in the order of the dial, beginning with the one nearest to its button. */
function useProfileActions(
  user: ProfileUser,
  conversationId: string | undefined,
  closeDial: () => void,
): readonly MemberAction[] {
  const i18n = useService($I18n);
  const views = useService($ViewService);
  const snackbars = useService($SnackbarService);
  const logEvent = useLogEvent();
  const withMiniChat = usePressWithService($MessengerMiniChatService);
  const { updateProfile } = useProfileScreen();

  // Outcomes are wrapped into event names: `KissNotInSameChannelError` becomes
  // `Snackbar_KissNotInSameChannelErrorShown`. Since `onRequestOutcome` is left out, the outcomes
  // of friend requests take the same path. The watchlist callback writes only the changed flag
  // into the screen's profile.
  const { murvel, kiss, watchlist, friendship } = useMemberActions(user, {
    onOutcome: item => logEvent(AnalyticsCategory.ProfileProfileview, `Snackbar_${item}Shown`),
    onWatchlistChanged: isOnWatchlist =>
      updateProfile(profile => deepMerge(profile, { user: { user: { isOnWatchlist } } })),
    showsKissSuccess: true,
  });
  const sendMessage: MemberAction = {
    text: i18n.format(texts.sendMessage),
    icon: IconMessage,
    report: 'SendMessage',
    // The check comes first, so that without a conversation both the profile and the dial stay
    // open behind the error. Otherwise the profile is closed before the mini chat is asked to open
    // the conversation.
    run: () => {
      if (!conversationId) return snackbars.showGenericError();
      views.closeView(profileViewId);
      closeDial();
      withMiniChat(miniChat => miniChat.openConversation(conversationId));
    },
  };
  const canBeWrittenTo = !isTolvar(user) && !user.isAppBot;
  // Nothing else shows that the Murvel was sent. If the menu stayed open, members would press again.
  const offered = [canBeWrittenTo && sendMessage, { ...murvel, closesMenu: true }, kiss, watchlist, friendship];
  // Options that don't apply are gaps of two kinds: `canBeWrittenTo && sendMessage` yields false,
  // and friends have undefined for the watchlist and the friendship. The type test drops both. For
  // a friend who is an app bot, only the Murvel and the kiss remain, in that order.
  return offered.filter(action => typeof action === 'object');
}
