import { action, computed, observable, observableRef } from 'mobx';
import type { AuthenticatedClientService } from '#connection/client/authenticated-client-service.ts';
import { type AnswerState, keepCurrent } from '#connection/client/keep-current.ts';
import {
  addPreviousSearch,
  exactMatchChannelSearch,
  filteredChannelGroupsByPrefixAndCategory,
} from '#connection/operations/channel-list.ts';
import { $AuthenticatedClientService, $UserService } from '#connection/service-ids.ts';
import type { UserService } from '#connection/user/user-service.ts';
import type { FirebaseAnalyticsService } from '#core/analytics/firebase-analytics-service.ts';
import type { ServiceOf } from '#core/container/service-id.ts';
import { currentPress } from '#core/environment/press.ts';
import { Disposable } from '#core/foundation/disposable.ts';
import { disposableTimeout } from '#core/foundation/timers.ts';
import { $FirebaseAnalyticsService } from '#core/service-ids.ts';
import { $AdsService } from '#engagement/ads/service-ids.ts';
import type { OverlayService } from '#shell/overlays/overlay-service.ts';
import { $OverlayService } from '#shell/service-ids.ts';
import { getPixelDensity } from '#shell/user-image/user-image-type.ts';
import type { JoinChannelService } from '../../join/join-channel-service.ts';
import { $JoinChannelService } from '../../service-ids.ts';
import { readableGroups, type SearchChannelGroup } from '../entries/channel-records.ts';
import { cannotCreateChannelModal } from './cannot-create-channel-modal.tsx';
import { matchesSearchText } from './matches-search-text.ts';

export const searchContentType = 'ChannelSelection_Search';

/** How long the member must have stopped typing before the text is searched as a complete name, in ms. */
const EXACT_SEARCH_DELAY = 500;

type Exact = { readonly group: SearchChannelGroup | null } | undefined;

const hasName = (group: SearchChannelGroup | null | undefined, name: string) =>
  group?.name.toLowerCase() === name.toLowerCase();

/**
 * Finds channels by the beginning of their name. Channels that no list contains are only found by their complete name.
 */
export class ChannelSearchModel {
  static readonly inject = [
    $AuthenticatedClientService,
    $JoinChannelService,
    $UserService,
    $AdsService,
    $FirebaseAnalyticsService,
    $OverlayService,
  ] as const;

  readonly dispose = Disposable.fn();

  @observable accessor text = '';
  /** True while the channel with the typed name is being joined. */
  @observable accessor isEntering = false;

  /** True if the channels couldn't be loaded. */
  @observable private accessor hasFailed = false;

  /** All channels that begin with the same letter as the typed text. */
  @observableRef private accessor candidates: readonly SearchChannelGroup[] | undefined;
  @observableRef private accessor exactMatch: SearchChannelGroup | null = null;

  private candidatesAnswer = Disposable.empty;
  private pendingExactSearch = Disposable.empty;

  constructor(
    private readonly connection: AuthenticatedClientService,
    private readonly joins: JoinChannelService,
    private readonly users: UserService,
    private readonly ads: ServiceOf<typeof $AdsService>,
    private readonly analytics: FirebaseAnalyticsService,
    private readonly overlays: OverlayService,
  ) {
    this.dispose.track(() => {
      this.candidatesAnswer.dispose();
      this.pendingExactSearch.dispose();
    });
  }

  /** Trimmed, because phone keyboards add a space after a chosen word. */
  @computed private get searchedName(): string {
    return this.text.trim();
  }

  /** Whether the results are known. A channel with exactly the typed name is shown even if the others are missing. */
  @computed get answer(): AnswerState {
    if (!this.searchedName || this.candidates) return 'known';
    if (!this.hasFailed) return 'loading';
    return this.exactMatch ? 'known' : 'failed';
  }

  /** The matching channels. A channel with exactly this name comes first. */
  @computed get results(): readonly SearchChannelGroup[] {
    const { searchedName: name, exactMatch, candidates = [] } = this;
    const matching = name ? candidates.filter(group => matchesSearchText(group, name)) : [];
    return exactMatch ? [exactMatch, ...matching.filter(({ id }) => id !== exactMatch.id)] : matching;
  }

  @action('Search for channels') setText(text: string): void {
    const [letterBefore] = this.searchedName;
    this.text = text;
    const { searchedName: name } = this;
    this.exactMatch = null;
    this.pendingExactSearch.dispose();
    if (name[0] !== letterBefore) this.loadCandidates(name[0]);
    if (name) this.pendingExactSearch = disposableTimeout(EXACT_SEARCH_DELAY, () => this.searchExactly(name));
  }

  /** Called when the member has pressed a result. Adds the search to the recent ones. */
  rememberSelection(name: string): void {
    const isCompleted = name.toLowerCase().startsWith(this.searchedName.toLowerCase());
    this.remember(isCompleted ? name : this.searchedName);
  }

  /**
   * Joins the channel with the typed name. If it doesn't exist, the service creates it for members who are allowed to.
   */
  async submit(): Promise<void> {
    const { searchedName: name } = this;
    if (!name || this.isEntering) return;
    this.setEntering(true);
    this.remember(name);
    await this.enter(name);
    this.setEntering(false);
  }

  @action('Enter the named channel') private setEntering(isEntering: boolean): void {
    this.isEntering = isEntering;
  }

  private async enter(name: string): Promise<void> {
    const press = currentPress();
    const listed = this.results.find(group => hasName(group, name));
    // Some channels aren't in any list, so only the service knows whether the channel exists.
    const exact: Exact = listed ? { group: listed } : await this.fetchExactMatch(name);
    if (this.dispose.disposed) return;
    const mayCreate = this.users.currentUser?.status !== 'NORMAL';
    if (exact?.group === null && !mayCreate) {
      this.overlays.showOverlay(cannotCreateChannelModal.create({}));
      return;
    }
    this.analytics.logEvent(searchContentType, 'Searchresult_ChannelEntered');
    const group = exact?.group;
    await press.answer(() =>
      group && hasName(group, name)
        ? this.joins.joinChannelByGroupId(group.id, group.name)
        : this.joins.joinChannelByName(name),
    );
    this.ads.showInterstitial();
  }

  @action('Load the channels again')
  retry(): void {
    this.loadCandidates(this.searchedName[0]);
  }

  private loadCandidates(prefix: string | undefined): void {
    this.candidatesAnswer.dispose();
    this.candidates = undefined;
    this.hasFailed = false;
    if (!prefix) return;
    const variables = { prefix, pixelDensity: getPixelDensity() };
    const { document } = filteredChannelGroupsByPrefixAndCategory;
    const known = this.connection.currentClient.readQuery({ query: document, variables });
    this.candidates = known ? readableGroups(known.channel.channelGroups) : undefined;
    this.candidatesAnswer = keepCurrent(this.connection, filteredChannelGroupsByPrefixAndCategory, variables, {
      onAnswer: groups => this.setCandidates(readableGroups(groups)),
      onFirstError: () => this.setFailed(),
      firstQuery: 'withoutEvents',
    });
  }

  @action('Show found channels') private setCandidates(groups: readonly SearchChannelGroup[]): void {
    this.candidates = groups;
    this.hasFailed = false;
  }

  @action('Note that the search has failed') private setFailed(): void {
    this.hasFailed = !this.candidates;
  }

  private async searchExactly(name: string): Promise<void> {
    this.analytics.logEvent(searchContentType, `${name}_Entered`);
    const exact = await this.fetchExactMatch(name);
    if (exact?.group && name === this.searchedName) this.setExactMatch(exact.group);
  }

  @action('Show the channel of this name') private setExactMatch(group: SearchChannelGroup): void {
    this.exactMatch = group;
  }

  /** Resolves to undefined if the service doesn't answer. */
  private async fetchExactMatch(searchText: string): Promise<Exact> {
    const result = await this.connection.currentMv3Client.queryWithResultPromise(
      exactMatchChannelSearch,
      { searchText, pixelDensity: getPixelDensity() },
      'network-only',
    );
    return result.isOk() ? { group: result.value } : undefined;
  }

  private remember(text: string): void {
    this.connection.currentMv3Client.mutateWithResultPromise(addPreviousSearch, { text });
  }
}
