import type { I18n } from '#core/i18n/i18n.ts';
import type { NativeShell } from '#core/native/native-shell.ts';
import { channelNames } from './notification-texts.ts';

/** Registers the kinds of push messages, so that members can switch each of them off in the settings of their phone. */
export function createAndroidNotificationChannels({ platform, push }: NativeShell, i18n: I18n): void {
  if (platform !== 'android' || !push) return;
  push.listChannels().then(ids => {
    // Removes the channel that the push service creates for messages without one.
    for (const id of ids) if (id.startsWith('fcm_')) push.deleteChannel(id);
  });
  for (const [id, name] of Object.entries(channelNames)) push.createChannel({ id, name: i18n.format(name) });
}
