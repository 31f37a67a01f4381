/*
 * Renders a button that opens the mini chat, or nothing if the feature is off or there is no
 * conversation. The brightness of the channel colour selects the surface class and, together with
 * the unread flag, the background; the unread flag alone selects the icon. A press passes no
 * conversation id, so the choice is left to the service.
 */
import type { CSSProperties } from 'react';
import { createInjectedComponent, declareProps } from '#core/container/injected-component.tsx';
import { defineTexts } from '#core/i18n/define-texts.ts';
import { $I18n } from '#core/service-ids.ts';
import { $ClientSettingsService } from '#settings/service-ids.ts';
import { IconMiniChat, IconMiniChatUnread } from '#ui/icons/messenger-icons.tsx';
import { Box } from '#ui/layout/box.tsx';
import { getPressableProps } from '#ui/layout/press.ts';
import { colorToRgba, isDarkCssColor } from '#ui/theme/color.ts';
import { colorVariable } from '#ui/theme/color-variable.ts';
import { $MessengerMiniChatService, type MiniChatTriggerProps } from '../service-ids.ts';
import './mini-chat.css';

const texts = defineTexts({
  open: { id: 'messenger.minichat.open', de: 'Private Gespräche', en: 'Private conversations' },
});

/** Returns the button's background colour. It depends on unread messages and on the brightness of the channel. */
function chooseBackground(hasNews: boolean, isDark: boolean): string {
  // Unread messages take precedence and give a solid background on dark and light channels alike.
  // Without them the tone contrasts with the channel: `(false, true)` gives
  // 'white-transparent-160' and `(false, false)` gives 'black-transparent-110'.
  if (hasNews) return isDark ? 'white-solid-110' : 'white-solid-white';
  return isDark ? 'white-transparent-160' : 'black-transparent-110';
}

/** The button in a channel that opens the latest private conversation. */
export const MiniChatTrigger = createInjectedComponent(
  {
    name: 'MiniChatTrigger',
    inject: { i18n: $I18n, miniChat: $MessengerMiniChatService, settings: $ClientSettingsService },
    props: declareProps<MiniChatTriggerProps>(),
  },
  function MiniChatTrigger({ i18n, miniChat, settings, channelColor, highlightColor }) {
    const isOffered = miniChat.isMiniChatEnabled && settings.miniChatTriggerEnabled;
    // Any React hook added to this component must go above this early return, or the order of
    // hooks would change when the first conversation arrives.
    if (!isOffered || miniChat.conversations.length === 0) return null;
    const { hasUnreadMessages } = miniChat;
    const isDark = isDarkCssColor(colorToRgba(channelColor) ?? '');
    // The highlight colour is made opaque on a copy, which leaves the caller's object unchanged.
    // The object is cast where it is used because `CSSProperties` doesn't know custom properties.
    const style = {
      '--mini-chat-highlight-color': colorToRgba(highlightColor && { ...highlightColor, alpha: 1 }),
      '--mini-chat-trigger-background-color': colorVariable(chooseBackground(hasUnreadMessages, isDark)),
    };
    const surface = isDark ? 'content-is-dark' : 'content-is-light';
    return (
      <Box
        {...getPressableProps({ pointerCallback: () => miniChat.openConversation() })}
        ariaLabel={i18n.format(texts.open)}
        className={`Mur-MiniChatTrigger ${surface}${hasUnreadMessages ? ' hasUnread' : ''}`}
        style={style as CSSProperties}
      >
        <div className="circle">
          {hasUnreadMessages ? <IconMiniChatUnread size="large" /> : <IconMiniChat size="large" />}
        </div>
      </Box>
    );
  },
);
