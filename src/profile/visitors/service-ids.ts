/*
 * Defines the ids, props and view id through which other code refers to the visitors feature. The
 * service classes are imported as types alone, so using an id doesn't load the class behind it.
 * Services name these ids in their inject lists, and the registration binds them to classes.
 */
import { defineServiceId } from '#core/container/service-id.ts';
import { ViewId } from '#core/modules/view-id.ts';
import type { ProfileVisitors } from './profile-visitors.ts';
import type { ProfileVisitorsBadgeService } from './profile-visitors-badge-service.ts';
import type { ProfileVisitorsPanelService } from './profile-visitors-panel-service.ts';
import type { ProfileVisitorsService } from './profile-visitors-service.ts';

export interface VisitorsPanelProps {
  readonly title: string;
  readonly overflowButtonText: string;
  readonly onOverflowClicked: () => void;
  /** `index` starts at 0. */
  readonly onVisitorClick: (index: number, userId: string, nick: string) => void;
  /**
   * Counts as false if left out, so the last place in the row goes to the overflow tile.
   */
  readonly disableOverflow?: boolean;
  /**
   * Counts as true if left out.
   */
  readonly showTopSpacer?: boolean;
}

export interface ProfileVisitorsViewProps {
  readonly showTitlebar?: boolean;
  readonly onBack?: () => void;
}

/**
 * Opening, closing and the navigation item all use this one object.
 */
export const profileVisitorsViewId = new ViewId('profileVisitors');

/** Provides the screens of the visitors. */
export const $ProfileVisitors = defineServiceId<ProfileVisitors>('$ProfileVisitors');
export const $ProfileVisitorsService = defineServiceId<ProfileVisitorsService>('$ProfileVisitorsService');
export const $ProfileVisitorsBadgeService =
  defineServiceId<ProfileVisitorsBadgeService>('$ProfileVisitorsBadgeService');
export const $ProfileVisitorsPanelService =
  defineServiceId<ProfileVisitorsPanelService>('$ProfileVisitorsPanelService');

/** The services that the module provides. */
export const profileVisitorsServices = {
  $ProfileVisitors,
  $ProfileVisitorsBadgeService,
  $ProfileVisitorsPanelService,
  $ProfileVisitorsService,
};
