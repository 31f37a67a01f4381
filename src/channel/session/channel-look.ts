import type { ActiveChannelFragment, ColorFragment } from '#connection/operations/fragments/channels.generated.ts';

type SentGroupInfo = ActiveChannelFragment['groupInfo'];

/** Colours and background that a channel has of its own. */
export interface ChannelGroupInfo extends SentGroupInfo {
  readonly backgroundColor: ColorFragment;
  readonly highlightColor: ColorFragment;
}

export type ChannelColor = Pick<ColorFragment, 'red' | 'green' | 'blue'>;
export type ColorMode = 'dark' | 'light';

const black: ColorFragment = { __typename: 'Color', alpha: 1, red: 0, green: 0, blue: 0 };

/** The look where there is no channel, and of a channel that has told none. */
export const defaultChannelGroupInfo: ChannelGroupInfo = {
  __typename: 'ChannelGroupInfo',
  backgroundColor: black,
  backgroundImageInfo: null,
  highlightColor: black,
  highlightColorCondensedPrivateMessage: null,
  isMyChannel: false,
  isAdultChannel: false,
};

export const completeGroupInfo = (sent: SentGroupInfo | null): ChannelGroupInfo => ({
  ...defaultChannelGroupInfo,
  ...sent,
  backgroundColor: sent?.backgroundColor ?? black,
  highlightColor: sent?.highlightColor ?? black,
});

/** Decides for title bar and nicks only. Everything else asks how bright the colour looks. */
export function colorModeOf({ red, green, blue }: ChannelColor): ColorMode {
  return red + green * 2.5 + blue * 2 < 560 ? 'dark' : 'light';
}
