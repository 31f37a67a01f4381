import type { FirebaseAnalyticsService } from '#core/analytics/firebase-analytics-service.ts';
import { memberMemory } from '#core/storage/member-memory.ts';
import type { CommandService } from '#shell/commands/command-service.ts';
import type { AppInstance } from '../bridge/app-instance.ts';

interface Recovery {
  readonly isFor: (channelName: string) => boolean;
  readonly getCommand: (appId: string) => string;
}

/** Games that their channels can open again, by a command. */
const recoveries: readonly Recovery[] = [
  { isFor: name => name.toLowerCase().includes('quorvan'), getCommand: () => 'refreshgame' },
  { isFor: name => name === 'Pellix', getCommand: appId => (appId.includes('544115') ? 'bg3' : 'menü') },
];

/** A game that crashes again and again is left alone. */
const RECOVERY_INTERVAL_MS = 60_000;
const appCrashRecoveryTimes = memberMemory(new Map<string, number>());

interface Services {
  readonly analytics: FirebaseAnalyticsService;
  readonly commands: CommandService;
}

/** The phone has thrown an app's page away, as it does when it runs out of memory. */
export function recoverCrashedApp({ appId, channelName }: AppInstance, { analytics, commands }: Services): void {
  analytics.logEvent('app_crash', `channel_name%${channelName}%app_id%${appId}%`);
  console.error('crash detected', channelName, appId);
  const lastTime = appCrashRecoveryTimes.get(appId);
  if (lastTime !== undefined && Date.now() - lastTime < RECOVERY_INTERVAL_MS) return;
  const recovery = recoveries.find(({ isFor }) => isFor(channelName ?? ''));
  if (!recovery) return;
  appCrashRecoveryTimes.set(appId, Date.now());
  commands.invokeCommand({ commandName: recovery.getCommand(appId), parameter: '' });
}
