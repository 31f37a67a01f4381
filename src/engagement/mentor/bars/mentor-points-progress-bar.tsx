/*
 * Draws one row from the active status: an icon, a progress bar with the points written on it, and
 * the icon of the next reward if there is one. The bar fills between the previous and the current
 * boundary, while its label shows the total points.
 */
import { FormattedText } from '#core/formatted-text/formatted-text.ts';
import { FormattedTextView } from '#ui/formatted-text/formatted-text-view.tsx';
import { IconMentorPoints } from '#ui/icons/mentor-icons.tsx';
import { Flex } from '#ui/layout/box.tsx';
import type { ActiveMentorStatus } from '../service-ids.ts';
import { AnimatedProgressBar } from './animated-progress-bar.tsx';
import { OverlappingIconCircle } from './overlapping-icon-circle.tsx';

/** Shows how close a mentor is to the next reward. */
export function MentorPointsProgressBar({ activeStatus }: { activeStatus: ActiveMentorStatus }) {
  // With 150 points between the boundaries 100 and 200, the bar is half full and reads 150/200.
  const { mentorPoints, mentorLevelBoundary, previousMentorLevelBoundary, nextMentorReward } = activeStatus;
  return (
    <Flex width="full" alignItems="center">
      <OverlappingIconCircle bgColor="orange-100" />
      <AnimatedProgressBar
        value={mentorPoints}
        maxValue={mentorLevelBoundary}
        prevMaxValue={previousMentorLevelBoundary}
        numericValueDisplay="on-top"
        numericValueIcon={IconMentorPoints}
      />
      {nextMentorReward && (
        <Flex ml="small" flexShrink={0}>
          <FormattedTextView text={FormattedText.read(nextMentorReward.icon)} />
        </Flex>
      )}
    </Flex>
  );
}
