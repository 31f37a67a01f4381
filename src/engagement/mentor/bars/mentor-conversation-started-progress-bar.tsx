/*
 * Draws one row from the active status: an icon, a blue bar with the count written on it, and the
 * reward at the end. The shared progress bar does the animation and reports its end through the
 * callback given here. No lower boundary is passed, so the bar is empty at 0.
 */
import { useService } from '#core/container/container-context.ts';
import { $I18n } from '#core/service-ids.ts';
import { Flex } from '#ui/layout/box.tsx';
import { MurvelIcon } from '#ui/media/murvel-icon.tsx';
import { Text } from '#ui/text/text.tsx';
import type { ActiveMentorStatus } from '../service-ids.ts';
import { AnimatedProgressBar } from './animated-progress-bar.tsx';
import { barTexts } from './bar-texts.ts';
import { OverlappingIconCircle } from './overlapping-icon-circle.tsx';

interface MentorConversationStartedProgressBarProps {
  activeStatus: ActiveMentorStatus;
  /**
   * Passed on unchanged, so it also fires once after the first render, without any gain. A caller
   * that waits for a gain must compare the counts itself.
   */
  onProgressChangeAnimated?: () => void;
}

/** Counts the conversations started with newcomers. A full bar earns a Murvel. */
export function MentorConversationStartedProgressBar(props: MentorConversationStartedProgressBarProps) {
  const { activeStatus, onProgressChangeAnimated } = props;
  const i18n = useService($I18n);
  return (
    <Flex width="full" alignItems="center">
      <OverlappingIconCircle bgColor="blue-100" />
      <AnimatedProgressBar
        value={activeStatus.conversationStartedCount}
        maxValue={activeStatus.conversationStartedBoundary}
        colorType="blue"
        numericValueDisplay="on-top"
        numericValueSuffixText={i18n.format(barTexts.conversationsStarted)}
        onProgressChangeAnimated={onProgressChangeAnimated}
      />
      <Flex ml="small" gap="tiny" alignItems="center" flexShrink={0}>
        <Text type="body2">+1</Text>
        <MurvelIcon />
      </Flex>
    </Flex>
  );
}
