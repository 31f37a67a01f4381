import { action, observableRef } from 'mobx';
import { nicklistOpenedTrace } from '#core/analytics/channel-trackers.ts';
import { props } from '#core/container/dependencies.ts';
import { watchValue } from '#core/container/reactions.ts';
import { Disposable } from '#core/foundation/disposable.ts';
import { Bursts } from '#ui/lists/bursts.ts';
import type { ChannelModel } from '../session/channel-model.ts';
import type { ChannelParticipant, ChannelUser } from '../session/participants.ts';

/**
 * A row of the list. It stays the same object until the member's data changes, so that only changed rows are rendered.
 */
export interface NickListItem {
  readonly key: string;
  readonly user: ChannelUser;
}

export interface NickListProps {
  readonly channel: ChannelModel;
  readonly isInBackground: boolean;
  /** True if the list covers the chat instead of standing next to it. */
  readonly showFullScreen: boolean;
  readonly clickClose: () => void;
}

/** The sorted members of the channel. Changes that arrive together cause a single update. */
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
