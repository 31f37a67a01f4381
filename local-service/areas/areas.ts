/*
 * Gathers the resolver maps of the service's areas, such as albums, apps and the channel list,
 * into a single list, so that code which needs them can import one value instead of each area.
 */
import type { Resolvers } from '../server/executable-schema.ts';
import { albumResolvers } from './albums.ts';
import { appsResolvers } from './apps.ts';
import { channelResolvers } from './channel.ts';
import { channelListResolvers } from './channel-list.ts';
import { contactsResolvers } from './contacts.ts';
import { ignoreResolvers } from './ignore.ts';
import { mentorResolvers } from './mentor.ts';
import { messengerResolvers } from './messenger.ts';
import { notificationResolvers } from './notifications.ts';
import { picoraResolvers } from './picora.ts';
import { presenceResolvers } from './presence.ts';
import { privacyResolvers } from './privacy.ts';
import { profileResolvers } from './profile.ts';
import { sessionResolvers } from './session.ts';
import { settingsResolvers } from './settings.ts';
import { smileyboxResolvers } from './smileybox.ts';
import { userResolvers } from './users.ts';

/**
 * A new area needs both an import and an entry here. With the import alone, its resolvers don't
 * become part of the list, and its fields stay without them.
 */
export const areas: readonly Resolvers[] = [
  albumResolvers,
  appsResolvers,
  channelResolvers,
  channelListResolvers,
  contactsResolvers,
  ignoreResolvers,
  mentorResolvers,
  messengerResolvers,
  notificationResolvers,
  picoraResolvers,
  presenceResolvers,
  privacyResolvers,
  profileResolvers,
  sessionResolvers,
  settingsResolvers,
  smileyboxResolvers,
  userResolvers,
];
