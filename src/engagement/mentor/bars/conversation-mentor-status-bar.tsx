/*
 * Chooses the bar that stands above a conversation. If the conversation is empty when the bar is
 * mounted, the count of started conversations comes first; otherwise the mentor points are shown
 * at once. The choice can change only in one direction, from the count to the points, and only
 * after a changed count has been animated. Nothing is drawn unless the mentor status is active.
 */
import { useEffect, useRef, useState } from 'react';
import { createInjectedComponent, declareProps } from '#core/container/injected-component.tsx';
import { Disposable } from '#core/foundation/disposable.ts';
import { disposableTimeout } from '#core/foundation/timers.ts';
import { $ClientSettingsService } from '#settings/service-ids.ts';
import { getPressableProps } from '#ui/layout/press.ts';
import { $MentorService, type ActiveMentorStatus, type ConversationMentorStatusBarProps } from '../service-ids.ts';
import { MentorBarContainer } from './mentor-bar-container.tsx';
import { MentorBarExtendable, mentorBarHeight } from './mentor-bar-extendable.tsx';
import { MentorConversationStartedProgressBar } from './mentor-conversation-started-progress-bar.tsx';
import { MentorPointsProgressBar } from './mentor-points-progress-bar.tsx';

/** The bar that a mentor sees above a conversation with a newcomer. */
export const ConversationMentorStatusBar = createInjectedComponent(
  {
    name: 'ConversationMentorStatusBar',
    inject: { mentors: $MentorService },
    props: declareProps<ConversationMentorStatusBarProps>(),
  },
  function ConversationMentorStatusBar({ mentors: { mentorStatus: status }, ...props }) {
    return status?.__typename === 'MentorStatusActive' && <ActiveMentorBar activeStatus={status} {...props} />;
  },
);

interface ActiveMentorBarProps extends ConversationMentorStatusBarProps {
  activeStatus: ActiveMentorStatus;
}

/**
 * Starting a conversation with a newcomer earns progress, so an empty conversation shows that bar first. The bar with
 * the mentor points replaces it once the member has seen the gain.
 */
function ActiveMentorBar({ activeStatus, hasNoMessagesInConversation, onPress }: ActiveMentorBarProps) {
  const { conversationStartedCount } = activeStatus;
  // The count at mount serves as the baseline and is never updated. The progress bar also reports
  // after its first render, when nothing has been gained; comparing with this value filters that
  // report out.
  const [firstCount] = useState(conversationStartedCount);
  // Reads the prop only at mount, so the first message does not remove this bar at once. Otherwise
  // the member would never see the gain.
  const [showsStarted, setShowsStarted] = useState(hasNoMessagesInConversation);
  const change = useRef(Disposable.empty);
  // Reads the ref during cleanup, not during setup, so that it stops the timer set last instead of
  // the empty initial one.
  useEffect(() => () => change.current.dispose(), []);
  if (!showsStarted) return <MentorMiniStatusBar activeStatus={activeStatus} onPress={onPress} />;

  const changeSoon = () => {
    if (hasNoMessagesInConversation || conversationStartedCount === firstCount) return;
    // If the count was 4 at mount and rises to 5, the bar first finishes its animation, then stays
    // another second before the points replace it.
    change.current = disposableTimeout(1000, () => setShowsStarted(false));
  };
  return (
    <MentorBarContainer height={mentorBarHeight} {...getPressableProps({ pointerCallback: onPress })}>
      <MentorConversationStartedProgressBar activeStatus={activeStatus} onProgressChangeAnimated={changeSoon} />
    </MentorBarContainer>
  );
}

const MentorMiniStatusBar = createInjectedComponent(
  {
    name: 'MentorMiniStatusBar',
    inject: { settings: $ClientSettingsService },
    props: declareProps<Pick<ActiveMentorBarProps, 'activeStatus' | 'onPress'>>(),
  },
  function MentorMiniStatusBar({ settings, activeStatus, onPress }) {
    return (
      <MentorBarExtendable mentorBarExtended={settings.mentorBarExtended} activeStatus={activeStatus}>
        <MentorBarContainer height={mentorBarHeight} {...getPressableProps({ pointerCallback: onPress })}>
          <MentorPointsProgressBar activeStatus={activeStatus} />
        </MentorBarContainer>
      </MentorBarExtendable>
    );
  },
);
