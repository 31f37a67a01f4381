/*
 * Keeps a list of channels up to date from three sources: the cache, the answer to the list's
 * query, and small queries for the channels in view. The answer is stored as a whole in data,
 * while refreshed channels lie beside it in a map by id, and latest() puts the two together for
 * the rows. ChannelGroupRefresh decides when a channel is due, and this class fetches and merges
 * the records. A new answer empties the map, so the refreshed records never outlive the answer
 * they were merged into.
 */
import type { OperationVariables } from '@apollo/client';
import { compareStructural, observable, observableRef } from 'mobx';
import { useEffect, useState } from 'react';
import type { AuthenticatedClientService } from '#connection/client/authenticated-client-service.ts';
import type { QueryOperation } from '#connection/client/graphql-operation.ts';
import { type CurrentAnswer, keepCurrent } from '#connection/client/keep-current.ts';
import { primaryDataOf } from '#connection/client/mv3-client.ts';
import { getChannelGroups } from '#connection/operations/channel-list.ts';
import { $AuthenticatedClientService } from '#connection/service-ids.ts';
import { useService } from '#core/container/container-context.ts';
import { observeEffect, runNamedAction } from '#core/container/reactions.ts';
import type { FeatureService } from '#core/feature-flags/feature-service.ts';
import { disablePeriodicChannelSelectionUpdatesFlag } from '#core/feature-flags/flags.ts';
import { Disposable } from '#core/foundation/disposable.ts';
import { $FeatureService } from '#core/service-ids.ts';
import { getPixelDensity } from '#shell/user-image/user-image-type.ts';
import type { ChannelGroup } from '../entries/channel-records.ts';
import { ChannelGroupRefresh } from './channel-group-refresh.ts';
import { mergeRefreshedGroup } from './merge-refreshed-group.ts';

interface ListOptions<TPrimary, TData, TVariables> {
  readonly operation: QueryOperation<TPrimary, TData, TVariables>;
  readonly variables: TVariables;
  /**
   * Variables of other screens' queries whose cached answers can be shown at first, best one first. Defaults to
   * `variables`.
   */
  readonly cachedVariables?: readonly TVariables[];
  /**
   * Extracts the channels from an answer, whatever its shape. A refreshed record is dropped if its
   * channel isn't among them.
   */
  readonly groupsOf: (answer: TPrimary) => readonly ChannelGroup[];
  /** Observable. Whether the list is visible. */
  readonly isActive: () => boolean;
}

/** Gives the list's components the latest data of its channels. */
export interface ShownChannels {
  /** Observable. Returns the latest data of a channel. */
  latest(group: ChannelGroup): ChannelGroup;
  /**
   * Replaces the previous ids and restarts the wait for the next update.
   */
  setVisibleChannels(ids: readonly string[]): void;
}

/**
 * Loads a list of channels. Shows cached data at first, then the service's answer, and afterwards updates each visible
 * channel separately.
 */
export class LiveChannelList<TPrimary, TData, TVariables extends OperationVariables> implements ShownChannels {
  readonly dispose = Disposable.fn();

  /**
   * Undefined until the cache or the service has delivered something. Only the reference is
   * observed, so an answer must be replaced and not modified.
   */
  @observableRef accessor data: TPrimary | undefined;

  /** The channels that have been updated since the answer, by id. */
  private readonly refreshedGroups = observable.map<string, ChannelGroup>({}, { deep: false });
  private readonly refresh: ChannelGroupRefresh;
  private readonly answer: CurrentAnswer;

  constructor(
    private readonly connection: AuthenticatedClientService,
    features: FeatureService,
    private readonly options: ListOptions<TPrimary, TData, TVariables>,
  ) {
    const { operation, variables, isActive } = options;
    // Read before the query starts, so that cached data can't overwrite a newer answer.
    this.data = this.readCache();
    this.answer = this.dispose.track(
      keepCurrent(connection, operation, variables, {
        onAnswer: answer => this.setData(answer),
        firstQuery: 'withoutEvents',
      }),
    );
    this.refresh = this.dispose.track(
      new ChannelGroupRefresh({
        fetchGroups: ids => this.fetchGroups(ids),
        update: group => this.updateGroup(group),
        isSwitchedOff: () => features.hasSomeFlagsEnabled([disablePeriodicChannelSelectionUpdatesFlag]),
      }),
    );
    // Has to come after the refresh has been created, because the effect calls it. When the list
    // becomes visible again, the cycles start over at 12 seconds.
    this.dispose.track(
      observeEffect({ name: 'Refresh the channels in view' }, () => this.refresh.setActive(isActive())),
    );
  }

  /**
   * Cached data hides a failed query: as long as there is something to show, this stays false.
   */
  get hasFailed(): boolean {
    return !this.data && this.answer.state !== 'loading';
  }

  /**
   * Falls back to the given record if the channel hasn't been refreshed since the last answer.
   */
  latest(group: ChannelGroup): ChannelGroup {
    return this.refreshedGroups.get(group.id) ?? group;
  }

  setVisibleChannels(ids: readonly string[]): void {
    this.refresh.setVisibleChannels(ids);
  }

  refetch(): void {
    this.answer.refetch();
  }

  /**
   * Both changes are in one action, so observers don't see the new answer together with old
   * refreshed records, which would take precedence in latest().
   */
  private setData(answer: TPrimary): void {
    runNamedAction('Show a fresh list of channels', () => {
      this.data = answer;
      this.refreshedGroups.clear();
    });
  }

  /**
   * Returns the first cached answer in the order of cachedVariables. With amounts of 100, 9 and 4,
   * of which only 9 and 4 are cached, it is the one with 9.
   */
  private readCache(): TPrimary | undefined {
    const { operation, variables, cachedVariables = [variables] } = this.options;
    for (const known of cachedVariables) {
      const data = this.connection.currentClient.readQuery<TData>({ query: operation.document, variables: known });
      if (data) return primaryDataOf(operation, data);
    }
    return undefined;
  }

  private async fetchGroups(ids: readonly string[]) {
    // These answers bypass the cache, so they reach the screen through updateGroup alone and leave
    // the cached lists as they are.
    const result = await this.connection.currentMv3Client.queryWithResultPromise(
      getChannelGroups,
      { ids: [...ids], pixelDensity: getPixelDensity() },
      'no-cache',
    );
    // After undefined, the refresh goes on with the records of its previous query.
    return result.isOk() ? result.value : undefined;
  }

  /**
   * Merges a fresh record into the one on screen, not into the one from the answer, so that
   * successive refreshes build on each other. The list may have been replaced while the query was
   * running, so the channel is looked up in the current data first.
   */
  private updateGroup(fresh: ChannelGroup): void {
    const groups = this.data ? this.options.groupsOf(this.data) : [];
    const group = groups.find(({ id }) => id === fresh.id);
    const shown = group && this.latest(group);
    // An equal record is skipped, which spares the rows a needless update.
    if (!shown || compareStructural(shown, fresh)) return;
    runNamedAction('Refresh a channel', () => this.refreshedGroups.set(fresh.id, mergeRefreshedGroup(shown, fresh)));
  }
}

/** Returns a list that is disposed when the component is unmounted. */
export function useLiveChannelList<TPrimary, TData, TVariables extends OperationVariables>(
  options: ListOptions<TPrimary, TData, TVariables>,
): LiveChannelList<TPrimary, TData, TVariables> {
  const connection = useService($AuthenticatedClientService);
  const features = useService($FeatureService);
  // The initializer runs once, so the list keeps the options of the first render. Later variables
  // or callbacks have no effect until the component is mounted anew.
  const [list] = useState(() => new LiveChannelList(connection, features, options));
  // dispose is itself a function and serves directly as the effect's cleanup. It ends the query
  // and the refresh cycles.
  useEffect(() => list.dispose, [list]);
  return list;
}
