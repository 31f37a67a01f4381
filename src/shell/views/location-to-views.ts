/*
 * Translates open views into a Location and back. A view without allowMultipleOverlays becomes its
 * id and path items in the path, with its remaining state stored under that id in the location's
 * state object; views with the flag live in the state object alone. The helpers below the class
 * read or replace two further entries of the same object, additionalOverlays and layerOrder, and
 * build a new Location instead of changing the given one. Reading goes through getStateRecord, so
 * a location without a state object counts as empty.
 */
import type { PersistedViewState, ViewConfig } from '#core/modules/view-config.ts';
import { Location } from '../location/location.ts';
import type { VisibleView } from './visible-view.ts';

/** The stored state of a side view that a narrow window shows as a layer. */
interface AdditionalOverlay extends PersistedViewState {
  readonly viewId: string;
}

interface OverlayList {
  readonly additionalOverlays: readonly AdditionalOverlay[];
}

/** The state of each view in the path, by its name. Views that can be open several times have a list of states. */
type LocationState = OverlayList & { readonly layerOrder?: readonly string[] } & Readonly<Record<string, unknown>>;

type FindView = (idOrAlias: string) => ViewConfig | undefined;
type MakeVisibleView = (config: ViewConfig, persisted: PersistedViewState) => VisibleView;

/** Converts the URL to a list of open views, and back. */
export class LocationToViewsMapping {
  /** The path contains the name of each view, followed by the view's own items: /channel/42/settings/AccountSettings */
  getLocationFromVisibleViews(visibleViews: readonly VisibleView[], currentLocation: Location): Location {
    const path: string[] = [];
    const states: Record<string, unknown> = {};
    for (const { id, viewConfig, state } of visibleViews) {
      const persisted = state.persist();
      if (viewConfig.allowMultipleOverlays) {
        // Appends in the order of visibleViews: two views with the id app and the states A and B
        // give { app: [A, B] }. Their path items aren't stored, which is why getMultipleOverlays
        // passes an empty list.
        states[id] = [...((states[id] as unknown[] | undefined) ?? []), persisted.state];
      } else {
        path.push(id, ...persisted.pathItems);
        states[id] = persisted.state;
      }
    }
    // The visible views don't supply additionalOverlays, so it is carried over from the current
    // location. The layerOrder isn't copied: a caller that needs it has to add it with
    // withLayerOrder.
    const state: LocationState = { ...states, additionalOverlays: getAdditionalOverlays(currentLocation) };
    return new Location(path, currentLocation.search, '', state);
  }

  getViewsFromLocation(location: Location, findView: FindView, makeVisibleView: MakeVisibleView): VisibleView[] {
    const states = getStateRecord(location);
    const views: VisibleView[] = [];
    const { path } = location;
    // The header has no step, because the body itself moves the index past each name and its
    // items.
    for (let index = 0; index < path.length; ) {
      const name = path[index++]!;
      const config = findView(name);
      if (!config) {
        console.warn(
          `Expected location part "${name}" to be a registered view id, but it was not! Maybe an invalid url?`,
        );
        continue;
      }
      const start = index;
      // A view's items end at the next registered id or alias. With channel and settings
      // registered, /channel/42/settings/Account gives channel the item 42 and settings the item
      // Account.
      while (index < path.length && !findView(path[index]!)) index++;
      views.push(makeVisibleView(config, { pathItems: path.slice(start, index), state: states[name] }));
    }
    return [...views, ...this.getMultipleOverlays(states, views, findView, makeVisibleView)];
  }

  private getMultipleOverlays(
    states: Readonly<Record<string, unknown>>,
    known: readonly VisibleView[],
    findView: FindView,
    makeVisibleView: MakeVisibleView,
  ): VisibleView[] {
    return Object.entries(states).flatMap(([name, entries]) => {
      const config = findView(name);
      if (!config?.allowMultipleOverlays || !Array.isArray(entries)) return [];
      // If the path has already produced a view with this id, the stored list is ignored.
      if (known.some(view => view.id === config.viewId.id)) return [];
      return entries.map(state => makeVisibleView(config, { pathItems: [], state }));
    });
  }
}

export function getAdditionalOverlays(location: Location): readonly AdditionalOverlay[] {
  const { additionalOverlays } = getStateRecord(location);
  return Array.isArray(additionalOverlays) ? additionalOverlays : [];
}

export function withAdditionalOverlays(location: Location, additionalOverlays: readonly AdditionalOverlay[]): Location {
  const state: LocationState = { ...getStateRecord(location), additionalOverlays };
  return new Location(location.path, location.search, location.hash, state);
}

/** Returns the stored order of the layers. Empty if there are fewer than two. */
export function getLayerOrder(location: Location): readonly string[] {
  const { layerOrder } = getStateRecord(location);
  return Array.isArray(layerOrder) ? layerOrder : [];
}

export function withLayerOrder(location: Location, order: readonly string[]): Location {
  // Takes the old order out first, so that an order of one or no layers leaves no layerOrder entry
  // behind.
  const { layerOrder: _, ...state } = getStateRecord(location);
  const ordered = order.length > 1 ? { ...state, layerOrder: order } : state;
  return new Location(location.path, location.search, location.hash, ordered);
}

const getStateRecord = ({ state }: Location): Readonly<Record<string, unknown>> =>
  typeof state === 'object' && state !== null ? (state as Record<string, unknown>) : {};
