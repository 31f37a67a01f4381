import { expect, test, vi } from 'vitest';
import { randomFrom } from '../../testing/random-from.ts';
import { ListRest } from './list-rest.ts';
import { endNearness, ReadingPlace } from './reading-place.ts';
import { SimulatedList, type SimulatedRow } from './testing/simulated-list.ts';

test('what is read stays in place while the list changes and while the member presses and scrolls it', () => {
  vi.useFakeTimers();
  for (let seed = 1; seed <= 100; seed++) readForAWhile(seed);
});

/** Lets the list and the member do random things, and checks after each frame that nothing else has moved. */
function readForAWhile(seed: number) {
  const random = randomFrom(seed);
  const list = new SimulatedList();
  const rest = new ListRest(list as never, wasPressed => wasPressed && place.restore());
  const place = new ReadingPlace(list as never, list.blocks as never, rest, { dock: 'bottom', onSettled() {} });
  const createRows = (count: number) =>
    Array.from({ length: count }, () => list.createRow(10 + random(random(4) === 0 ? 3000 : 200)));

  const events: string[] = [];
  const check = (isRight: boolean) => expect(isRight, events.join(', ')).toBe(true);
  /** Whether a row is as near to a position as the ends of the list allow. */
  const isAt = (row: SimulatedRow, top: number) => {
    const wanted = list.scrollTop + row.top - top;
    const possible = Math.max(0, Math.min(wanted, list.scrollHeight - list.height));
    return Math.abs(list.scrollTop - possible) <= 1;
  };

  /** The row that is being read, and its position. Undefined at the end. */
  let read: { readonly row: SimulatedRow; readonly top: number } | undefined;
  const findRead = () => {
    const seen = list.rows.filter(({ top, offsetHeight }) => top < list.height && top + offsetHeight > 0);
    const row = seen.find(({ top }) => top >= 0) ?? seen[0]!;
    return { row, top: row.top };
  };

  const growNearby = () => {
    const index = list.rows.indexOf(findRead().row) - 2 + random(5);
    (list.rows[index] ?? list.rows.at(-1)!).letters += random(400);
  };
  const changeRows = (change: () => readonly SimulatedRow[]) => {
    place.lookAround();
    list.rows = change();
    place.restoreAfterChange();
  };
  const release = (row?: SimulatedRow) => {
    list.dispatch('pointerup', row);
    if (row) list.dispatch('click', row);
    vi.advanceTimersByTime(500);
    list.showFrame();
  };
  const scroll = (start: 'wheel' | 'pointerdown', pressed?: SimulatedRow) => {
    list.dispatch(start, pressed);
    const direction = read && random(2) ? 1 : -1;
    let isNearEnd = false;
    for (let step = random(4); step >= 0 && !isNearEnd; step--) {
      if (random(2)) growNearby();
      list.showFrame();
      if (read) check(isAt(read.row, read.top));
      if (random(2)) growNearby();
      const distance = direction * (endNearness + 1 + random(190));
      let by = 0;
      const move = () => {
        const before = list.scrollTop;
        list.scrollTop += distance;
        by = list.scrollTop - before;
      };
      if (random(2)) list.showFrame(move);
      else move();
      list.showFrame();
      check(list.distanceToEnd < 1 ? by >= 0 : !read || isAt(read.row, read.top - by));
      read = findRead();
      isNearEnd = list.distanceToEnd <= endNearness;
    }
    release();
    if (!isNearEnd) return;
    read = undefined; // So near, the list goes to its end with the next change.
    list.heightAbove += 1;
  };

  const steps: Readonly<Record<string, () => void>> = {
    'a row grows': growNearby,
    'new rows': () => changeRows(() => [...list.rows, ...createRows(3)]),
    'older rows': () => changeRows(() => [...createRows(5), ...list.rows]),
    'a card above the rows loads in steps'() {
      list.heightAbove = 0;
      list.layOut();
      list.heightAbove = random(150);
    },
    'the input below the list is replaced'() {
      list.height += 57;
      list.layOut();
      list.height -= 57;
    },
    'the phone is turned'() {
      const before = { row: read?.row.offsetHeight, list: list.height };
      [list.width, list.height] = list.width === 400 ? [800, 250] : [400, 500];
      if (!read) return;
      const { row, top } = read;
      read = { row, top: top < 0 ? (top * row.offsetHeight) / before.row! : (top * list.height) / before.list };
    },
    'a row is pressed'() {
      const { row, top } = findRead();
      list.dispatch('pointerdown', row);
      for (let frame = 0; frame < 3; frame++) {
        growNearby();
        list.showFrame();
        check(isAt(row, top));
      }
      release(row);
    },
    'the wheel is turned': () => scroll('wheel'),
    'the scroll bar is dragged': () => scroll('pointerdown'),
    'text is selected beyond the edge': () => scroll('pointerdown', read?.row ?? findRead().row),
  };

  list.rows = createRows(30);
  place.restore();
  for (let count = 0; count < 20; count++) {
    const [name, run] = Object.entries(steps)[random(Object.keys(steps).length)]!;
    events.push(name);
    run();
    list.showFrame();
    if (list.distanceToEnd < 1 && (!read || isAt(read.row, read.top))) read = undefined;
    check(read ? isAt(read.row, read.top) : list.distanceToEnd < 1);
  }
  place.dispose();
  rest.dispose();
}
