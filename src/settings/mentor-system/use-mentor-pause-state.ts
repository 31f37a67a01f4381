/*
 * Joins the pause state from the mentor status with a change that is still being sent, so that the
 * caller has one state to show. A change that isn't accepted ends in a generic error message.
 */
import { useMemo } from 'react';
import { repeatable } from '#connection/client/call-context.ts';
import { useGraphQlMutation } from '#connection/hooks/use-graphql-mutation.ts';
import { useOpenChanges } from '#connection/hooks/use-open-changes.ts';
import { updateMentorPauseState } from '#connection/operations/mentor.ts';
import { MentorPauseState } from '#connection/schema.generated.ts';
import { useLogEvent } from '#core/analytics/use-log-event.ts';
import { useService } from '#core/container/container-context.ts';
import { $SnackbarService } from '#ui/service-ids.ts';
import { useActiveMentorStatus } from './use-active-mentor-status.ts';

/** Returns the mentor's pause state, and a function that changes it. */
export function useMentorPauseState() {
  const remote = useActiveMentorStatus()?.pauseState;
  // Memoised so that useOpenChanges gets a new object just when the state changes, not on each
  // render.
  const [shown, send] = useOpenChanges(useMemo(() => remote && { pauseState: remote }, [remote]));
  const [sendPauseState] = useGraphQlMutation(updateMentorPauseState, repeatable);
  const snackbars = useService($SnackbarService);
  const logEvent = useLogEvent();

  const updatePauseState = async (enabled: boolean, state: MentorPauseState) => {
    const pauseState = enabled ? state : MentorPauseState.NotPaused;
    const isAccepted = await send({ pauseState }, async () => {
      const { data } = await sendPauseState({ state: pauseState });
      // Names the switch that was moved, not the state that was sent: switching off a pause logs
      // that pause with Deactivated.
      if (data) logEvent('Settings_MentorState', `${state}_${enabled ? 'Activated' : 'Deactivated'}`);
      // Missing data counts as a refusal, just like any other type of answer.
      return data?.__typename === 'Success';
    });
    if (!isAccepted) snackbars.showGenericError();
  };
  return { pauseState: shown?.pauseState, updatePauseState };
}
