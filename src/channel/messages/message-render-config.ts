/*
 * Gathers the settings, colours and callbacks that messages share and passes them down through a
 * React context. `useCreateMessageRenderConfig` builds the object from the services,
 * `MessageRenderContext` carries it, and components read it with `useMessageRenderConfig`. A new
 * context value renders all its readers again, so the object is memoized and keeps its identity
 * until one of its dependencies changes.
 */
import { createContext, use, useMemo } from 'react';
import { $UserService } from '#connection/service-ids.ts';
import { useService } from '#core/container/container-context.ts';
import type { I18n } from '#core/i18n/i18n.ts';
import { $I18n, $ScreenService } from '#core/service-ids.ts';
import { $MessageLayoutSettingsService, type MessageRenderMode } from '#settings/service-ids.ts';
import { isDarkRgb, rgbaString } from '#ui/theme/color.ts';
import { $ActiveChannelService, $ChannelPresses } from '../service-ids.ts';
import type { ChannelColor, ChannelGroupInfo } from '../session/channel-look.ts';
import type { ChannelUser } from '../session/participants.ts';
import type { ChannelPresses } from './channel-presses.ts';

const withAlpha = ({ red, green, blue }: ChannelColor, alpha: number) => rgbaString(red, green, blue, alpha);

/**
 * Derives the colours from the channel's look. Alpha 1 gives an opaque colour, while the bubble at
 * 0.66 lets some of the background through. `condensedPrivate` stays undefined if the look has no
 * such colour, and nicks then get no colour override.
 */
function colorsOf(look: ChannelGroupInfo) {
  const { backgroundColor, highlightColor, highlightColorCondensedPrivateMessage: condensed } = look;
  return {
    isOnDark: isDarkRgb(withAlpha(backgroundColor, 1)),
    highlight: withAlpha(highlightColor, 1),
    privateBubble: withAlpha(highlightColor, 0.66),
    /** Colour of the member's own nick in messages. */
    mention: withAlpha(highlightColor, 0.88),
    condensedPrivate: condensed ? withAlpha(condensed, 1) : undefined,
  };
}

/** The settings and data that all messages of a history share. */
export interface MessageRenderConfig {
  readonly renderMode: MessageRenderMode;
  readonly colors: ReturnType<typeof colorsOf>;
  readonly isStackedLayout: boolean;
  readonly currentUser: { readonly id: string; readonly nick: string } | undefined;
  /** Messages from other channels show the name of their channel. */
  readonly activeChannel: { readonly id: string; readonly name: string } | undefined;
  readonly canReply: boolean;
  /** Observable. Returns the current data of a member in the channel. Undefined if they have left. */
  readonly findMember: (userId: string) => ChannelUser | undefined;
  readonly i18n: I18n;
  readonly presses: ChannelPresses;
}

export const MessageRenderContext = createContext<MessageRenderConfig | undefined>(undefined);

export function useMessageRenderConfig(): MessageRenderConfig {
  const config = use(MessageRenderContext);
  // The context has no usable default. Failing here names the cause, instead of an error about a
  // missing property somewhere in a message.
  if (!config) throw new Error('Messages of a channel need a MessageRenderContext around them.');
  return config;
}

/**
 * Must be called in an observer component. The result only changes when something changes that affects all messages.
 */
export function useCreateMessageRenderConfig(look: ChannelGroupInfo, canReply: boolean): MessageRenderConfig {
  const i18n = useService($I18n);
  const presses = useService($ChannelPresses);
  const { renderMode } = useService($MessageLayoutSettingsService);
  const { isStackedLayout } = useService($ScreenService);
  const { currentUser: user } = useService($UserService);
  const active = useService($ActiveChannelService);
  const { activeChannel: channel } = active;
  // Takes the objects apart so that the memo compares plain values. A new user object with the
  // same id and nick leaves the config as it is. `look`, in contrast, is compared by identity.
  const { id: userId, nick } = user ?? {};
  const { id: channelId, name } = channel ?? {};
  return useMemo(
    () => ({
      renderMode,
      colors: colorsOf(look),
      isStackedLayout,
      currentUser: userId && nick ? { id: userId, nick } : undefined,
      activeChannel: channelId && name ? { id: channelId, name } : undefined,
      canReply,
      // Looks the member up at the time of the call. People who come and go therefore don't create
      // a new config, but a component must be an observer to follow such changes.
      findMember: id => active.activeChannel?.participants.get(id)?.user,
      i18n,
      presses,
    }),
    [renderMode, look, isStackedLayout, userId, nick, channelId, name, canReply, active, i18n, presses],
  );
}
