import { describe, expect, test } from 'vitest';
import { addSnackbar, closeSnackbar, type QueuedSnackbar, removeSnackbar } from './snackbar-queue.ts';

let count = 0;
function snackbar(type: string, lifeTime?: number): QueuedSnackbar {
  const id = `${type}${++count}`;
  return { id, key: id, type, text: id, lifeTime };
}
const queueOf = (...added: QueuedSnackbar[]) => added.reduce(addSnackbar, [] as readonly QueuedSnackbar[]);

describe('snackbars', () => {
  test('the same message again lengthens the one that is shown, up to ten seconds', () => {
    const first = snackbar('error', 4000);
    expect(queueOf(first, snackbar('error', 4000))).toEqual([{ ...first, lifeTime: 8000 }]);
    expect(queueOf(first, snackbar('error', 4000), snackbar('error', 4000))).toEqual([{ ...first, lifeTime: 10_000 }]);
  });

  test('only the last one is compared', () => {
    const queue = queueOf(snackbar('a', 4000), snackbar('b', 4000), snackbar('a', 4000));
    expect(queue.map(({ type }) => type)).toEqual(['a', 'b', 'a']);
  });

  test('one without an end is replaced in its place, and its own handle closes nothing any more', () => {
    const [first, second] = [snackbar('upload'), snackbar('upload')];
    const queue = queueOf(first, second);
    expect(queue).toEqual([{ ...second, key: first.key }]);
    expect(closeSnackbar(queue, first.id)).toEqual(queue);
  });

  test('one that is leaving is neither lengthened nor replaced', () => {
    const [first, second] = [snackbar('error', 4000), snackbar('error', 4000)];
    const leaving = { ...first, isLeaving: true };
    const queue = addSnackbar(closeSnackbar([first], first.id), second);
    expect(queue).toEqual([leaving, second]);
    expect(removeSnackbar(queue, first.id)).toEqual([second]);
  });

  test('one that still waits never shows up once it is closed', () => {
    const [shown, waiting] = [snackbar('a', 4000), snackbar('b')];
    expect(closeSnackbar(queueOf(shown, waiting), waiting.id)).toEqual([shown]);
  });
});
