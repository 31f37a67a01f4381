import { observableRef } from 'mobx';
import type { ComponentType } from 'react';
import type { AuthenticatedClientService } from '#connection/client/authenticated-client-service.ts';
import type { PrimaryDataOf } from '#connection/client/graphql-operation.ts';
import { getMentorStatus, mentorEvents } from '#connection/operations/mentor.ts';
import { $AuthenticatedClientService } from '#connection/service-ids.ts';
import { runNamedAction } from '#core/container/reactions.ts';
import { Disposable } from '#core/foundation/disposable.ts';
import { drawsNothing } from '#core/modules/draws-nothing.ts';
import type {
  ConversationMentorStatusBarProps,
  MentorStatusBarProps,
  MentorSystemRewardsProps,
} from '../service-ids.ts';

export type MentorStatus = PrimaryDataOf<typeof getMentorStatus>;

/** Knows whether the member looks after newcomers, or may begin to. */
export class MentorService {
  static readonly inject = [$AuthenticatedClientService] as const;

  readonly dispose = Disposable.fn();

  /** Nothing until the service has answered. */
  @observableRef accessor mentorStatus: MentorStatus | null = null;

  /** For the contacts. */
  readonly MentorStatusBar: ComponentType<MentorStatusBarProps> = drawsNothing;
  readonly MentorSystemLink: ComponentType<{ readonly onPress: () => void }> = drawsNothing;
  /** Above a conversation with a newcomer. */
  readonly ConversationMentorStatusBar: ComponentType<ConversationMentorStatusBarProps> = drawsNothing;
  readonly MentorSystemAbout: ComponentType = drawsNothing;
  readonly MentorSystemRewards: ComponentType<MentorSystemRewardsProps> = drawsNothing;

  constructor({ currentMv3Client }: AuthenticatedClientService) {
    this.dispose.track(
      currentMv3Client.subscribeToPrimaryData(mentorEvents, {}, { next: event => this.handleEvent(event) }),
    );
    currentMv3Client.queryWithResultPromise(getMentorStatus, {}, 'cache-first').then(result => {
      if (this.dispose.disposed) return;
      if (result.isOk()) this.setStatus('set initial mentor status', result.value);
      else console.error('Could not load the mentor status.', result.value);
    });
  }

  private handleEvent(event: PrimaryDataOf<typeof mentorEvents>): void {
    if (event.__typename === 'MentorStatusChanged') this.setStatus('update mentor status', event.newStatus);
  }

  private setStatus(name: string, status: MentorStatus): void {
    runNamedAction(name, () => {
      this.mentorStatus = status;
    });
  }
}
