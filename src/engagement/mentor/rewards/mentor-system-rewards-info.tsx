/*
 * Shows an active mentor two cards: progress towards the next reward for started conversations,
 * and the rewards for mentor points. The outer component reads the status from the mentor service
 * and decides whether there is anything to show. The inner one receives the narrowed status and
 * passes it on to both progress bars.
 */
import type { ReactNode } from 'react';
import { createInjectedComponent, declareProps } from '#core/container/injected-component.tsx';
import { FormattedMessage } from '#core/i18n/formatted-message.tsx';
import { $Environment, $I18n } from '#core/service-ids.ts';
import { FlexCol } from '#ui/layout/box.tsx';
import { ListGroup } from '#ui/lists/list-group.tsx';
import { MurvelIcon } from '#ui/media/murvel-icon.tsx';
import { Text } from '#ui/text/text.tsx';
import { MentorConversationStartedProgressBar } from '../bars/mentor-conversation-started-progress-bar.tsx';
import { MentorPointsProgressBar } from '../bars/mentor-points-progress-bar.tsx';
import { $MentorService, type ActiveMentorStatus } from '../service-ids.ts';
import { useReportShown } from '../use-report-shown.ts';
import { HonoraryMembershipRow } from './honorary-membership-row.tsx';
import { RetroSmileyColumns } from './retro-smiley-columns.tsx';
import { rewardsTexts } from './rewards-texts.ts';

/** Renders nothing for members who aren't mentors. */
export const MentorSystemRewardsInfo = createInjectedComponent(
  { name: 'MentorSystemRewardsInfo', inject: { mentors: $MentorService } },
  function MentorSystemRewardsInfo({ mentors: { mentorStatus: status } }) {
    // Comparing `__typename` narrows the union, so that `Rewards` gets an active status. A missing
    // status also compares as false, which React renders as nothing.
    return status?.__typename === 'MentorStatusActive' && <Rewards activeStatus={status} />;
  },
);

/**
 * Kept apart from the check above, so that its hook runs, and "Rewards_Shown" is logged, just for
 * active mentors.
 */
const Rewards = createInjectedComponent(
  {
    name: 'MentorRewards',
    inject: { i18n: $I18n, environment: $Environment },
    props: declareProps<{ activeStatus: ActiveMentorStatus }>(),
  },
  function MentorRewards({ i18n, environment, activeStatus }) {
    useReportShown('Rewards');
    // Fills the {murvel} placeholder, next to {count}. With a boundary of 10, the English text
    // reads "You get for every 10 started conversations 1", followed by this icon.
    const murvel = <MurvelIcon key="murvel" optimizeForOspra={environment.isOspraSidebarOverview} />;
    return (
      <FlexCol alignItems="center" pb="xlarge" flexShrink={0}>
        <Card title={i18n.format(rewardsTexts.startedChatTitle)}>
          <MentorConversationStartedProgressBar activeStatus={activeStatus} />
          <Text state="secondary" textAlign="center" style={{ textWrap: 'balance' }}>
            <FormattedMessage
              id={rewardsTexts.startedChatText}
              values={{ count: activeStatus.conversationStartedBoundary, murvel }}
            />
          </Text>
        </Card>
        <Card title={i18n.format(rewardsTexts.mentorTitle)}>
          <MentorPointsProgressBar activeStatus={activeStatus} />
          <RetroSmileyColumns />
          <HonoraryMembershipRow />
        </Card>
      </FlexCol>
    );
  },
);

/**
 * Limits its content to a width of 400 and fills narrower places. The title arrives already
 * translated, as a string.
 */
function Card({ title, children }: { title: string; children: ReactNode }) {
  return (
    <FlexCol width="full" maxWidth={400}>
      <ListGroup title={title}>
        <FlexCol px="base" py="large" gap="large">
          {children}
        </FlexCol>
      </ListGroup>
    </FlexCol>
  );
}
