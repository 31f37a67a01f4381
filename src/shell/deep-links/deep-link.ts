/** The places that a link from outside can open. The values are part of URLs and push messages. */
export const DeepLinkType = {
  Default: 'Default',
  Conversation: 'Conversation',
  Channel: 'Channel',
  ChannelWithSmileyBox: 'ChannelWithSmileyBox',
  App: 'App',
  Profile: 'Profile',
  Permission: 'Permission',
  OpenAppReview: 'OpenAppReview',
} as const;
export type DeepLinkType = (typeof DeepLinkType)[keyof typeof DeepLinkType];

export interface DeepLink {
  readonly type: DeepLinkType;
  readonly target?: string;
}

export const isDeepLinkType = (text: unknown): text is DeepLinkType =>
  typeof text === 'string' && Object.hasOwn(DeepLinkType, text);
