/*
 * Gathers the premium components as fields of one class, so that other features can get them
 * through the container by a service id. The fields refer to the components themselves and hold no
 * state.
 */
import { MurvelsPlusBanner } from './murvels-plus-banner.tsx';
import { MurvelsPlusHeaderBackground } from './murvels-plus-header-background.tsx';
import { MurvelsPlusOrHappyHourBanner } from './murvels-plus-or-happy-hour-banner.tsx';
import { MurvelsPlusStatusBadge } from './murvels-plus-status-badge.tsx';

/** Provides the components about the premium membership to other features. */
export class MurvelsPlusComponents {
  readonly MurvelsPlusBanner = MurvelsPlusBanner;
  readonly MurvelsPlusHeaderBackground = MurvelsPlusHeaderBackground;
  readonly MurvelsPlusOrHappyHourBanner = MurvelsPlusOrHappyHourBanner;
  readonly MurvelsPlusStatusBadge = MurvelsPlusStatusBadge;
}
