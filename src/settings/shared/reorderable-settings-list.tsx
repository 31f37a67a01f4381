/*
 * Renders switches in rows that can be reordered, while the parent owns the items and their order.
 * A drag starts in the row's handle, freezes the displayed items in the list and leaves the
 * movement to `RowDrag`, which works on the DOM without rendering. On release, the list shows the
 * parent's items again and reports the id of the row whose place was taken. Arrow keys on the
 * handle report the neighbour's id in the same way.
 */
import { type KeyboardEvent, memo, useEffect, useLayoutEffect, useMemo, useRef, useState } from 'react';
import { useService } from '#core/container/container-context.ts';
import { defineTexts } from '#core/i18n/define-texts.ts';
import { $I18n } from '#core/service-ids.ts';
import { ToggleSwitch } from '#ui/controls/choice/toggle-switch.tsx';
import { type DragStart, useDragGesture } from '#ui/gestures/drag-gesture.ts';
import { IconMenu } from '#ui/icons/icons.ts';
import { Flex } from '#ui/layout/box.tsx';
import { useComposedId } from '#ui/layout/composed-id.ts';
import { KeyBinding } from '#ui/layout/press.ts';
import { ListGroup } from '#ui/lists/list-group.tsx';
import { Text } from '#ui/text/text.tsx';
import { RowDrag } from './row-drag.ts';
import './reorderable-settings-list.css';

const reorderableSettingsListTexts = defineTexts({
  handle: { id: 'settings.reorderableList.handle', de: '{title} verschieben', en: 'Move {title}' },
});

export interface ReorderableSettingsItem {
  readonly uniqueId: string;
  readonly title: string;
  readonly checked: boolean;
  /** If false, the row has no switch and can only be moved. */
  readonly toggleable: boolean;
  readonly onChanged: (checked: boolean) => void;
}

interface ReorderableSettingsListProps {
  title: string;
  items: readonly ReorderableSettingsItem[];
  /** Called when a row is moved to the position of another one. */
  onItemOrderChanged: (id: string, targetId: string) => void;
}

/** A list of switches that can be sorted by finger, mouse or arrow keys. */
export function ReorderableSettingsList({ title, items, onItemOrderChanged }: ReorderableSettingsListProps) {
  /** The items at the start of a drag. Changes that arrive meanwhile are shown afterwards. */
  const [draggedItems, setDraggedItems] = useState<readonly ReorderableSettingsItem[]>();
  // Lets the lasting functions in `actions` read the newest props. Without it they would keep the
  // items and callback of the first render.
  const latest = useRef({ items, onItemOrderChanged });
  // Has no dependency list, so it runs after every commit of the list, before the browser paints.
  useLayoutEffect(() => {
    latest.current = { items, onItemOrderChanged };
  });
  // These functions never change, so that a change renders only one row.
  const actions = useMemo<RowActions>(
    () => ({
      change(id, checked) {
        latest.current.items.find(({ uniqueId }) => uniqueId === id)?.onChanged(checked);
      },
      lift: () => setDraggedItems(latest.current.items),
      // `RowDrag.end` calls this within `flushSync`, so the state changes made here are rendered
      // before it measures the row again. With the items a, b, c and d, dropping a at position 2
      // reports a and c. No position, or the row's own one, reports nothing.
      drop(id, position) {
        setDraggedItems(undefined);
        const { items, onItemOrderChanged } = latest.current;
        const target = position === undefined ? undefined : items[position];
        if (target && target.uniqueId !== id) onItemOrderChanged(id, target.uniqueId);
      },
      // At the ends of the list nothing happens: for the first row, moving up looks at index 0 - 1
      // = -1, where there is no item.
      step(id, by) {
        const { items, onItemOrderChanged } = latest.current;
        const neighbour = items[items.findIndex(({ uniqueId }) => uniqueId === id) + by];
        if (neighbour) onItemOrderChanged(id, neighbour.uniqueId);
      },
    }),
    [],
  );
  return (
    <ListGroup title={title}>
      <div>
        {(draggedItems ?? items).map(({ uniqueId, title, checked, toggleable }) => (
          <Row key={uniqueId} id={uniqueId} {...{ title, checked, toggleable, actions }} />
        ))}
      </div>
    </ListGroup>
  );
}

interface RowActions {
  change(id: string, checked: boolean): void;
  lift(): void;
  /** Without a position, the row goes back to its old one. */
  drop(id: string, position: number | undefined): void;
  step(id: string, by: -1 | 1): void;
}

/**
 * `onChanged` is left out because a new function on each render would defeat the `memo` of `Row`.
 * The rest are plain values and the lasting `actions`.
 */
interface RowProps extends Omit<ReorderableSettingsItem, 'uniqueId' | 'onChanged'> {
  id: string;
  actions: RowActions;
}

const Row = memo(function Row({ id, title, checked, toggleable, actions }: RowProps) {
  const i18n = useService($I18n);
  const { id: titleId } = useComposedId('reorderable-settings');
  const row = useRef<HTMLDivElement>(null);
  const handle = useDragHandle(row, actions.lift, position => actions.drop(id, position));
  const keys = new KeyBinding()
    .map('ArrowUp')
    .to(() => actions.step(id, -1))
    .map('ArrowDown')
    .to(() => actions.step(id, 1));
  return (
    <div ref={row} className="Mur-SortableRow">
      <Flex height={60} alignItems="center" pr="base">
        <button
          type="button"
          className="Mur-SortHandle"
          aria-label={i18n.format(reorderableSettingsListTexts.handle, { title })}
          {...handle}
          onKeyDown={(event: KeyboardEvent) => keys.handle(event)}
        >
          <IconMenu size="large" />
        </button>
        <Text id={titleId} type="subtitle" bold numberOfLines={1} style={{ flex: 1 }} ml="base" mr="base">
          {title}
        </Text>
        {toggleable && (
          <ToggleSwitch value={checked} onChange={({ value }) => actions.change(id, value)} ariaLabelledBy={titleId} />
        )}
      </Flex>
    </div>
  );
});

/**
 * Connects the drag gesture of the handle to a `RowDrag` for the row, and returns the props to
 * spread on the handle.
 */
function useDragHandle(
  row: { readonly current: HTMLDivElement | null },
  onLifted: () => void,
  onDropped: (position: number | undefined) => void,
) {
  // A ref rather than state, since moving the pointer must not render the row.
  const running = useRef<{ drag: RowDrag; startY: number }>(undefined);
  // Clearing the ref makes a second end harmless: after Escape has cancelled the drag, the
  // gesture's own finish finds nothing to do.
  const end = (isCancelled: boolean) => {
    running.current?.drag.end(isCancelled, onDropped);
    running.current = undefined;
  };
  // If the row unmounts during a drag, its animation frame and key listener are removed without
  // reporting a position.
  useEffect(() => () => running.current?.drag.dispose(), []);
  return useDragGesture({
    direction: 'vertical',
    onStart({ sy, dy }: DragStart) {
      if (!row.current) return;
      running.current = { drag: new RowDrag(row.current, sy + dy, () => end(true)), startY: sy };
      onLifted();
    },
    // `offset` shifts the row, while the start plus `dy` gives the pointer's height in the window,
    // which decides on scrolling and on whether the pointer has left the list. Starting at 200
    // with a `dy` of 40 gives 240.
    onMove: ({ dy, offset }) => running.current?.drag.move(offset, running.current.startY + dy),
    onFinish: ({ isCancel }) => end(isCancel),
  });
}
