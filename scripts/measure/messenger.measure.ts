/*
 * Fills Anna's archive, runs the same actions in a short conversation and then in a long one, and
 * reports the longest main-thread step of each action, with the short conversation as the
 * baseline. Both runs share one page, so each has to end at normal speed. The names given to the
 * actions are the keys that join the two results.
 */
import type { Page } from '@playwright/test';
import type { ControlClient } from '../../local-service/control-client.ts';
import {
  GetConversationDocument,
  StarMessengerMessageDocument,
} from '../../src/connection/operations/messenger.generated.ts';
import type { Figure } from './measure.ts';
import { slowDown } from './speed.ts';
import type { Stage } from './stage.ts';
import { measureLongestStep } from './steps.ts';

export const title =
  'Longest step of the main thread, ms, CPU slowed fourfold, with 500 conversations and 10,000 messages in one; baseline: one of 100 messages';

export async function measure(stage: Stage): Promise<readonly Figure[]> {
  const { page, control } = await stage.openClient('Anna');
  await control.order('life', { bustle: false, answers: false });
  await control.order('archive', { nick: 'Anna', conversations: 500, messages: 6, days: 900 });
  const [short] = await control.order('archive', { nick: 'Anna', messages: 100, days: 900 });
  const [long] = await control.order('archive', { nick: 'Anna', messages: 10_000, days: 900 });
  const baseline = await watchConversation(page, control, short!);
  const here = await watchConversation(page, control, long!);
  // Both maps come from the same routine and so hold the same names, which is why the lookup of
  // the baseline can't miss.
  return [...here].map(([name, value]) => ({ name, value, limit: 100, baseline: baseline.get(name)! }));
}

/** Opens a conversation at its first message, so that all of it is loaded. */
async function watchConversation(page: Page, control: ControlClient, nick: string): Promise<Map<string, number>> {
  const id = await control.order('write', { from: nick, to: 'Anna', text: 'Bist du da?' });
  const firstId = await findFirstMessage(control, id);
  // The star puts the message into the list of starred ones, where a click leads straight to the
  // start of the conversation.
  await control.act('Anna', StarMessengerMessageDocument, { id: firstId });

  const view = page.locator('[data-test-id="view-messenger"]');
  await page.goto(new URL('/', page.url()).href);
  await page.locator('[data-test-id="nav-messenger"]').click();
  await page.locator('[data-test-id="messenger-overflow"]').click();
  await page.locator('[data-test-id="show-starred-messages"]').click();
  await view.locator('.Mur-DockedList').getByText(nick).click();
  await view.locator(`[data-quotable="${firstId}"]`).waitFor({ timeout: 120_000 });
  await page.waitForTimeout(10_000); // until all rows are rendered

  const { x, y, width, height } = (await view.boundingBox())!;
  // Positions are worked out once, because an element search during a measured run would be
  // counted as work of the page.
  const [middle, bottom] = [x + width - 200, y + height];
  const figures = new Map<string, number>();
  const watch = async (name: string, run: () => Promise<unknown>) => {
    // The extra second keeps work that follows the action, such as late rendering, inside the
    // trace.
    const runAndRest = async () => {
      await run();
      await page.waitForTimeout(1000);
    };
    figures.set(name, await measureLongestStep(page, runAndRest));
  };
  const repeat = async (times: number, run: () => Promise<unknown>) => {
    for (let left = times; left > 0; left--) {
      await run();
      await page.waitForTimeout(100);
    }
  };

  // Only now, so that loading all the rows isn't slowed down as well.
  await slowDown(page, 4);
  // The wheel acts on whatever is under the pointer, so it has to be over the messages first.
  await page.mouse.move(middle, bottom - 400);
  await watch('scrolling', () => repeat(20, () => page.mouse.wheel(0, 700)));
  // Far more than the list is long, so it stops at the end, where new messages appear.
  await page.mouse.wheel(0, 10_000_000);
  await page.waitForTimeout(3000);
  const write = (from: string) => control.order('write', { from, to: 'Anna', text: 'Bist du noch da?' });
  await watch('receiving a message', () => repeat(10, () => write(nick)));
  await watch('receiving one in another conversation', () => repeat(10, () => write('Basti')));
  // Puts the focus into the input field before the trace begins. The text typed next is what Enter
  // then sends.
  await page.mouse.click(middle, bottom - 28);
  await watch('typing', () => page.keyboard.type('Ja, ich bin noch da', { delay: 50 }));
  await watch('sending', () => page.keyboard.press('Enter'));
  await slowDown(page, 1);
  return figures;
}

/**
 * Walks back from the newest messages in pages of 200, using the first message of each page as the
 * limit for the next. With 10,001 messages, full pages take 51 rounds. A page without messages
 * would throw.
 */
async function findFirstMessage(control: ControlClient, id: string): Promise<string> {
  let beforeMessageId: string | undefined;
  for (;;) {
    const variables = { id, messageCount: 200, beforeMessageId, pixelDensity: 1 };
    const { messenger } = await control.act('Anna', GetConversationDocument, variables);
    const { messages, hasMore } = messenger.conversation!.conversationMessages;
    beforeMessageId = messages[0]!.id;
    if (!hasMore) return beforeMessageId;
  }
}
