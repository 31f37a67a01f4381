/** The sizes in px in which members' pictures are drawn. */
export const UserImageType = {
  NICKLIST: 32,
  CHAT: 40,
  OSPRA_SIDEBAR_SMALL: 32,
  OSPRA_SIDEBAR_BIG: 44,
  NAV_SMALL: 32,
  NAV_BIG: 48,
  MESSENGER: 56,
  COMMUNICATION_REQUEST_BOX: 60,
  PICORA: 56,
  SETTINGS: 56,
  RECEIVED_FRIEND_REQUEST: 72,
  MESSENGER_NOTIFICATION: 32,
  MINI_CHAT_HEAD: 48,
} as const;

/** Few sizes are asked for, so that one answer serves many places. Ascending. */
const querySizes = [40, 60] as const;

/** Queries that bring pictures along ask by this size as well, or each picture would cost a request of its own. */
export const userImageQuerySize = (type: number): number => querySizes.find(size => size >= type) ?? 60;

/** Sent with every query that asks for pictures. */
export const getPixelDensity = (): number => window.devicePixelRatio || 1;
