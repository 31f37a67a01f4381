/*
 * Checks that the result of a press is applied only while no later action has been counted, and
 * which DOM events count as an action. The count and the typing state belong to the module and
 * carry over between tests, so the expectations compare with a press made in the same test and not
 * with a fixed number.
 */
import { expect, test } from 'vitest';
import { countMemberActions, currentPress, isAnsweringPress, isMemberTyping, noteMemberAction } from './press.ts';

test('only the last press has an effect', () => {
  const first = currentPress();
  noteMemberAction();
  const second = currentPress();
  expect(first.answer(() => 'opened')).toBeUndefined();
  expect(second.answer(() => 'opened')).toBe('opened');
});

test("actions started by a press belong to it, others don't", async () => {
  const press = currentPress();
  let inner: unknown;
  // The callback runs up to its first `await` while its press is the current one. `answer`
  // restores the former state as soon as it has the promise, so the code after the `await` no
  // longer counts as answering.
  const over = press.answer(async () => {
    inner = currentPress();
    await undefined;
    return isAnsweringPress();
  });
  expect(inner).toBe(press);
  expect(await over).toBe(false);
});

test.each([
  ['a click', new Event('click'), false],
  ['a right click', new Event('contextmenu'), false],
  ['Enter', Object.assign(new Event('keydown'), { key: 'Enter' }), false],
  ['a letter', Object.assign(new Event('keydown'), { key: 'a' }), true],
  ['a held key', Object.assign(new Event('keydown'), { key: 'Enter', repeat: true }), true],
  ['a step back', new Event('popstate'), false],
])('tells whether a press is still the last one after %s', (_, event, isStillLast) => {
  // A new target for each case keeps the listeners of earlier cases from counting this event too.
  const page = new EventTarget() as unknown as Window;
  countMemberActions(page);
  const press = currentPress();
  page.dispatchEvent(event);
  expect(press.isLast).toBe(isStillLast);
});

test('a member is typing until their next press, also if Enter is reported as a line break', () => {
  const page = new EventTarget() as unknown as Window;
  countMemberActions(page);
  const send = (type: string, fields: object) => {
    page.dispatchEvent(Object.assign(new Event(type), fields));
    return isMemberTyping();
  };
  expect(send('beforeinput', { inputType: 'insertText' })).toBe(true);
  expect(send('keydown', { key: 'Enter' })).toBe(false);
  // The keydown of Enter has already ended the typing. The line break that follows it must not
  // start it again.
  expect(send('beforeinput', { inputType: 'insertLineBreak' })).toBe(false);
});
