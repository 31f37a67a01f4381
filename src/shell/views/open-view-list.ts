import { ViewPosition } from '#core/modules/view-config.ts';
import type { VisibleView } from './visible-view.ts';

const ADDRESS_ORDER = [ViewPosition.Main, ViewPosition.Side, ViewPosition.Overlay];

/** Returns the open views after another one has been opened, either in its slot or above the others. */
export function withOpenedView(current: readonly VisibleView[], opened: VisibleView): readonly VisibleView[] {
  const staying = current.filter(view => !isReplacedBy(view, opened));
  return [...ADDRESS_ORDER.flatMap(position => staying.filter(view => positionOf(view) === position)), opened];
}

function isReplacedBy(view: VisibleView, opened: VisibleView): boolean {
  if (positionOf(view) !== positionOf(opened)) return false;
  if (positionOf(opened) !== ViewPosition.Overlay) return true;
  return opened.viewConfig.allowMultipleOverlays ? view.equals(opened) : view.id === opened.id;
}

const positionOf = ({ viewConfig }: VisibleView) => viewConfig.position;
