import type { FirebaseAnalyticsService } from '#core/analytics/firebase-analytics-service.ts';
import { memberMemory } from '#core/storage/member-memory.ts';
import type { CommandService } from '#shell/commands/command-service.ts';
import type { AppInstance } from '../bridge/app-instance.ts';

interface Recovery {
  readonly isFor: (channelName: string) => boolean;
  readonly getCommand: (appId: string) => string;
}

/** The games that can be reopened by a command in their channel. */
const recoveries: readonly Recovery[] = [
  { isFor: name => name.toLowerCase().includes('quorvan'), getCommand: () => 'refreshgame' },
  { isFor: name => name === 'Pellix', getCommand: appId => (appId.includes('544115') ? 'bg3' : 'menü') },
];

/** A game is reopened at most once in this time, so that one that keeps crashing stays closed. */
const RECOVERY_INTERVAL_MS = 60_000;
const appCrashRecoveryTimes = memberMemory(new Map<string, number>());

interface Services {
  readonly analytics: FirebaseAnalyticsService;
  readonly commands: CommandService;
}

/**
 * Called when the phone has discarded an app's page, which happens when memory runs out. Reopens the app if possible.
 */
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
