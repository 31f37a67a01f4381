import type { FocusEvent, KeyboardEvent } from 'react';
import { makeRandomId } from '#core/foundation/make-random-id.ts';

const tabbable = ':is(a[href], button, input, textarea, [tabindex="0"]):not([disabled], [inert] *)';
/** Elements that use the arrow keys themselves. */
const arrowField = 'input, textarea, select, [contenteditable], [role=slider]';

/** Marks headlines with buttons, and panels above the actual rows. Tab first enters the list at a row without them. */
const group = '[role=group]';

interface ListKeysOptions {
  readonly rowSelector: string;
  /** Whether the rows themselves take the focus, as messages do. Otherwise the first button in a row takes it. */
  readonly focusesRows?: boolean;
  /** Whether Tab moves to the last row, which is the newest, instead of the first visible one. */
  readonly entersAtEnd?: boolean;
  /** Called for the End key if no row has the focus. By default, the browser scrolls. */
  readonly goToEnd?: (() => void) | undefined;
  /** Called for Enter and the menu key on a row that contains no menu of its own. */
  readonly openMenu?: (row: HTMLElement) => void;
}

/**
 * Makes a long list a single stop of the Tab key. The arrow keys move between the rows. Tab moves through the buttons
 * of the current row and then leaves the list. An invisible focusable element before and after the list catches the
 * focus on its way in and out.
 */
export class ListKeys {
  private visited: HTMLElement | undefined;
  private isLeaving = false;

  constructor(
    /** Returns the list element between the two invisible stops. */
    private readonly findList: () => HTMLElement,
    private readonly options: ListKeysOptions,
  ) {}

  /** Focus handler of both stops. */
  readonly enter = (): void => {
    if (this.isLeaving) return;
    const rows = this.findRows();
    const { top } = this.findList().getBoundingClientRect();
    const inView = rows.filter(row => row.getBoundingClientRect().bottom > top + 1);
    const first = this.options.entersAtEnd ? rows.at(-1) : (inView.find(row => !row.querySelector(group)) ?? inView[0]);
    const row = this.visited && rows.includes(this.visited) ? this.visited : first;
    if (row) this.focus(row);
  };

  readonly handleFocus = ({ target }: FocusEvent): void => {
    const row = this.findRow(target);
    if (row && target.matches(':focus-visible')) this.visited = row;
  };

  readonly handleKeyDown = (event: KeyboardEvent): void => {
    if (event.defaultPrevented || event.ctrlKey || event.altKey || event.metaKey) return;
    const target = event.target as HTMLElement;
    const row = this.findRow(target);
    if (!row) {
      if (this.options.focusesRows && target === this.findList()) this.handleListKey(event);
      return;
    }
    if (event.key === 'Tab') this.handleTab(event, row);
    if (event.key === 'Tab' || target.closest(arrowField)) return;
    const isMenuKey = event.key === 'ContextMenu' || (event.key === 'F10' && event.shiftKey);
    if (target === row && (isMenuKey || event.key === 'Enter')) this.openMenu(row);
    else if (!this.handleArrow(event.key, row)) return;
    event.preventDefault();
  };

  /**
   * Must be called before rows change. Returns a function that moves the focus if the focused element can no longer have
   * it: within its row, or to a neighbour if there is nothing left to focus.
   */
  watchFocus(): () => void {
    const { activeElement } = document;
    const focused = activeElement?.matches(':focus-visible') && this.findRow(activeElement);
    if (!activeElement || !focused) return () => {};
    const rows = this.findRows();
    const index = rows.indexOf(focused);
    return () => {
      if (activeElement.isConnected && !activeElement.closest('[inert]')) return;
      const left = new Set(this.findRows());
      const isThere = (row: HTMLElement) => left.has(row);
      const neighbour = rows.slice(index).find(isThere) ?? rows.slice(0, index).findLast(isThere);
      if (neighbour) this.focus(neighbour);
    };
  }

  /** Handles keys after a click beside the rows or on a text, which gives the focus to the list itself. */
  private handleListKey(event: KeyboardEvent) {
    // The browser would move to the first row of all.
    if (event.key === 'Tab') this.leave(event);
    if (event.key !== 'End' || event.shiftKey || !this.options.goToEnd) return;
    event.preventDefault();
    this.options.goToEnd();
  }

  private handleTab(event: KeyboardEvent, row: HTMLElement) {
    const inside = findTabbable(row);
    const edge = event.shiftKey ? inside[0] : inside.at(-1);
    if (event.target !== edge && (event.shiftKey ? event.target !== row : inside.length > 0)) return;
    if (event.shiftKey && this.options.focusesRows && event.target !== row) {
      event.preventDefault();
      this.focus(row);
      return;
    }
    this.leave(event);
  }

  /** Moves the focus to the edge of the list. The browser continues from there to the next element outside. */
  private leave({ shiftKey }: KeyboardEvent) {
    const list = this.findList();
    const stop = shiftKey ? list.previousElementSibling : list.nextElementSibling;
    this.isLeaving = true;
    (stop as HTMLElement).focus({ preventScroll: true });
    this.isLeaving = false;
  }

  private handleArrow(key: string, row: HTMLElement): boolean {
    if (key === 'ArrowLeft' || key === 'ArrowRight') return this.handleSideArrow(key, row);
    const rows = this.findRows();
    const index = rows.indexOf(row);
    const targets: Readonly<Record<string, number>> = {
      ArrowUp: index - 1,
      ArrowDown: index + 1,
      Home: 0,
      End: rows.length - 1,
    };
    if (!(key in targets)) return false;
    const next = rows[targets[key]!];
    if (next) this.focus(next);
    return true;
  }

  /** Moves the focus inside a row that contains several buttons, such as smileys. */
  private handleSideArrow(key: string, row: HTMLElement): boolean {
    const inside = findTabbable(row);
    const index = inside.indexOf(document.activeElement as HTMLElement);
    const next = inside[index + (key === 'ArrowLeft' ? -1 : 1)];
    if (index < 0 || !next) return false;
    next.focus();
    return true;
  }

  private openMenu(row: HTMLElement) {
    const owner = row.querySelector('[data-has-menu]');
    if (owner) owner.dispatchEvent(new MouseEvent('contextmenu', { bubbles: true, cancelable: true }));
    else this.options.openMenu?.(row);
  }

  private focus(row: HTMLElement) {
    this.visited = row;
    if (this.options.focusesRows) makeFocusable(row);
    (this.options.focusesRows ? row : findTabbable(row)[0])?.focus();
  }

  private findRow(element: Element): HTMLElement | undefined {
    const row = element.closest<HTMLElement>(this.options.rowSelector);
    return row && this.findList().contains(row) ? row : undefined;
  }

  /** Returns all rows except empty ones and those without anything to focus. */
  private findRows(): HTMLElement[] {
    const rows = [...this.findList().querySelectorAll<HTMLElement>(this.options.rowSelector)];
    return rows.filter(row => (this.options.focusesRows ? row.childElementCount > 0 : row.querySelector(tabbable)));
  }
}

/** Prepares a row for its first focus. The row is named after its own content, so that it is read out as a whole. */
function makeFocusable(row: HTMLElement) {
  const parts = Array.from(row.children, part => {
    part.id ||= makeRandomId('row');
    return part.id;
  });
  row.tabIndex = -1;
  row.role = 'article';
  row.setAttribute('aria-labelledby', parts.join(' '));
}

const findTabbable = (row: Element) =>
  [...row.querySelectorAll<HTMLElement>(tabbable)].filter(element => element.getClientRects().length > 0);
