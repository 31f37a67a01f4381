import type { VisibleView } from './visible-view.ts';

/** Whether two views are the same layer. Their states may differ. */
export const isSameLayer = (a: VisibleView, b: VisibleView): boolean =>
  a.viewConfig.allowMultipleOverlays ? a.equals(b) : a.id === b.id;

/** Sorts layers by the order stored in the URL, lowest first. Layers that it doesn't contain are on top. */
export function sortLayers(layers: readonly VisibleView[], order: readonly string[]): readonly VisibleView[] {
  const names = nameLayers(layers);
  return sortByPlace(layers, layer => order.indexOf(names[layers.indexOf(layer)]!), order.length);
}

/** Returns the order to store in the URL. Layers that were already open keep their position, new ones are on top. */
export function describeLayerOrder(before: readonly VisibleView[], open: readonly VisibleView[]): readonly string[] {
  const names = nameLayers(open);
  const placeOf = (layer: VisibleView) => before.findIndex(other => isSameLayer(other, layer));
  return sortByPlace(open, placeOf, before.length).map(layer => names[open.indexOf(layer)]!);
}

/** Returns unique names for layers. Layers of the same view are numbered. */
function nameLayers(layers: readonly VisibleView[]): readonly string[] {
  return layers.map(({ id }, index) => `${id} ${layers.slice(0, index).filter(other => other.id === id).length}`);
}

function sortByPlace<T>(items: readonly T[], placeOf: (item: T) => number, unknownPlace: number): readonly T[] {
  const places = new Map(items.map(item => [item, placeOf(item)]));
  const rank = (item: T) => (places.get(item) === -1 ? unknownPlace : places.get(item)!);
  return items.toSorted((a, b) => rank(a) - rank(b));
}
