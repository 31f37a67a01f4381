/*
 * Derives the list of the smiley box from its sections and the measured width. A layout event sets
 * the grid, and MobX then recomputes the items; before the first one, the sections show
 * placeholders. The trade button comes last, if its feature flag is enabled.
 */
import { actionBound, computed, observableStruct } from 'mobx';
import { props } from '#core/container/dependencies.ts';
import type { FeatureService } from '#core/feature-flags/feature-service.ts';
import { smileyTradeFlag } from '#core/feature-flags/flags.ts';
import { $FeatureService } from '#core/service-ids.ts';
import type { LayoutEvent } from '#ui/layout/measure.tsx';
import { fitSmileyGrid, type SmileyGrid } from './smiley-grid.ts';
import { createSectionItems, type SmileyListItem, type SmileySection } from './smiley-list-items.ts';

export class SmileyListModel {
  static readonly inject = [props, $FeatureService] as const;

  /**
   * Compared by its values, so widths of 400 and 427 px, which both give 6 smileys per row, don't
   * cause the list to be rebuilt.
   */
  @observableStruct accessor grid: SmileyGrid | undefined;

  constructor(
    private readonly props: { readonly sections: readonly SmileySection[] },
    private readonly features: FeatureService,
  ) {}

  @computed get itemList(): readonly SmileyListItem[] {
    const items = this.props.sections.flatMap(section => createSectionItems(section, this.grid));
    if (this.features.getState(smileyTradeFlag).isEnabled) items.push({ type: 'SmileyTradeButton', height: 64 });
    return items;
  }

  /** A hidden box reports a width of 0, which is ignored. */
  @actionBound handleLayout({ width }: LayoutEvent): void {
    if (width > 0) this.grid = fitSmileyGrid(width);
  }
}
