import type { ActiveChannelFragment, ColorFragment } from '#connection/operations/fragments/channels.generated.ts';

type SentGroupInfo = ActiveChannelFragment['groupInfo'];

/** The colours and the background of a channel. */
export interface ChannelGroupInfo extends SentGroupInfo {
  readonly backgroundColor: ColorFragment;
  readonly highlightColor: ColorFragment;
}

export type ChannelColor = Pick<ColorFragment, 'red' | 'green' | 'blue'>;
export type ColorMode = 'dark' | 'light';

const black: ColorFragment = { __typename: 'Color', alpha: 1, red: 0, green: 0, blue: 0 };

/** The look without a channel, and for channels without their own colours. */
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

/** Returns the colour mode for title bars and nicks. Everything else uses the perceived brightness instead. */
export function colorModeOf({ red, green, blue }: ChannelColor): ColorMode {
  return red + green * 2.5 + blue * 2 < 560 ? 'dark' : 'light';
}
