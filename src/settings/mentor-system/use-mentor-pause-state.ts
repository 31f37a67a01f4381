import { useEffect, useState } from 'react';
import { useGraphQlMutation } from '#connection/hooks/use-graphql-mutation.ts';
import { updateMentorPauseState } from '#connection/operations/mentor.ts';
import { MentorPauseState } from '#connection/schema.generated.ts';
import { useLogEvent } from '#core/analytics/use-log-event.ts';
import { useService } from '#core/container/container-context.ts';
import { $SnackbarService } from '#ui/service-ids.ts';
import { useActiveMentorStatus } from './use-active-mentor-status.ts';

/** How the member pauses as a mentor. A change shows at once, and goes back when the service refuses it. */
export function useMentorPauseState() {
  const confirmed = useActiveMentorStatus()?.pauseState;
  const [pauseState, setPauseState] = useState(confirmed);
  useEffect(() => setPauseState(confirmed), [confirmed]);

  const [sendPauseState] = useGraphQlMutation(updateMentorPauseState);
  const snackbars = useService($SnackbarService);
  const logEvent = useLogEvent();

  const updatePauseState = async (enabled: boolean, state: MentorPauseState) => {
    const wanted = enabled ? state : MentorPauseState.NotPaused;
    setPauseState(wanted);
    const { data } = await sendPauseState({ state: wanted });
    if (data?.__typename !== 'Success') {
      setPauseState(shown => (shown === wanted ? confirmed : shown));
      snackbars.showGenericError();
    }
    if (data) logEvent('Settings_MentorState', `${state}_${enabled ? 'Activated' : 'Deactivated'}`);
  };
  return { pauseState, updatePauseState };
}
