/*
 * Puts Tansystem_ before each label, so Activate is logged as Tansystem_Activate.
 */
import { useLogEvent } from '#core/analytics/use-log-event.ts';

export function useTrackTanSystem(): (label: string) => void {
  const logEvent = useLogEvent();
  return label => logEvent('TANsystem_SettingsApp', `Tansystem_${label}`);
}
