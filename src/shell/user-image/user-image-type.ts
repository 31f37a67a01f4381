/** Sizes of members' pictures, in px. */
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

/**
 * Sizes that are requested from the service, ascending. There are only a few, so that one answer can be used in many
 * places.
 */
const querySizes = [40, 60] as const;

/**
 * Returns the size to request for a picture. Queries that include pictures must use it as well. Otherwise each picture
 * needs a request of its own.
 */
export const userImageQuerySize = (type: number): number => querySizes.find(size => size >= type) ?? 60;

/** A variable of all queries that include pictures. */
export const getPixelDensity = (): number => window.devicePixelRatio || 1;
