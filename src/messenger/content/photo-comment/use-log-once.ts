import { useOnceShown } from '#core/container/use-once-shown.ts';
import { useConversationEventLogger } from '../../conversation-events.ts';

/** Reports an event to analytics when the component is first shown. */
export function useLogOnce(label: string): void {
  const logEvent = useConversationEventLogger();
  useOnceShown(() => logEvent(label));
}
