import { defineServiceId } from '#core/container/service-id.ts';
import type { MentorService, MentorStatus } from './mentor-service.ts';

export type { MentorStatus };
/** The status of a member who mentors newcomers. */
export type ActiveMentorStatus = Extract<MentorStatus, { __typename: 'MentorStatusActive' }>;

export interface MentorStatusBarProps {
  readonly activeStatus: ActiveMentorStatus;
  readonly onPressMentorStatus: () => void;
  readonly onPressNextReward: () => void;
  readonly onPressProgressBar: () => void;
}

export interface ConversationMentorStatusBarProps {
  readonly hasNoMessagesInConversation: boolean;
  readonly onPress?: () => void;
}

export interface MentorScreenProps {
  /** Index of the tab that is open at first; 0 by default. */
  readonly initialTab?: number;
}

export const $MentorService = defineServiceId<MentorService>('$MentorService');
