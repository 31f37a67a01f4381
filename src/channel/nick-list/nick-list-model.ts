import { action, observableRef } from 'mobx';
import { nicklistOpenedTrace } from '#core/analytics/channel-trackers.ts';
import { props } from '#core/container/dependencies.ts';
import { watchValue } from '#core/container/reactions.ts';
import { Disposable } from '#core/foundation/disposable.ts';
import { Bursts } from '#ui/lists/bursts.ts';
import type { ChannelModel } from '../session/channel-model.ts';
import type { ChannelParticipant, ChannelUser } from '../session/participants.ts';

/** Each member keeps the same item until their record changes, so only changed rows are redrawn. */
export interface NickListItem {
  readonly key: string;
  readonly user: ChannelUser;
}

export interface NickListProps {
  readonly channel: ChannelModel;
  readonly isInBackground: boolean;
  /** False where the list stands beside the chat. */
  readonly showFullScreen: boolean;
  readonly clickClose: () => void;
}

/** The members in the channel in the order of the list. Changes at the same moment are drawn together. */
export class NickListModel {
  static readonly inject = [props] as const;

  readonly dispose = Disposable.fn();

  @observableRef accessor items: readonly NickListItem[] = [];

  private readonly itemOf = new WeakMap<ChannelParticipant, NickListItem>();
  private readonly bursts = this.dispose.track(new Bursts<unknown>(() => this.update()));

  constructor(private readonly props: NickListProps) {
    this.dispose.track(
      watchValue(
        { name: 'Update the nick list', fireImmediately: true },
        () => (props.isInBackground ? undefined : props.channel.sortedParticipants),
        (participants, before) => {
          if (!participants) return;
          this.bursts.add(undefined);
          if (!before) this.bursts.flush();
        },
      ),
    );
  }

  componentDidMount(): void {
    nicklistOpenedTrace.stop();
  }

  @action('Update the nick list')
  private update(): void {
    this.items = this.props.channel.sortedParticipants.map(participant => {
      const { user } = participant;
      const item = this.itemOf.get(participant) ?? { key: user.id, user };
      this.itemOf.set(participant, item);
      return item;
    });
  }
}
