import type { Page } from '@playwright/test';
import type { ControlClient } from '../../local-service/control-client.ts';
import {
  GetConversationDocument,
  StarMessengerMessageDocument,
} from '../../src/connection/operations/messenger.generated.ts';
import type { Figure } from './measure.ts';
import { slowDown } from './speed.ts';
import type { Stage } from './stage.ts';

export const title =
  'Longest step, ms, with 500 conversations and 10,000 messages in one, CPU slowed fourfold; baseline: one of 6 messages';

export async function measure(stage: Stage): Promise<readonly Figure[]> {
  const { page, control } = await stage.openClient('Anna');
  await control.order('life', { bustle: false, answers: false });
  const [short] = await control.order('archive', { nick: 'Anna', conversations: 500, messages: 6, days: 900 });
  const [long] = await control.order('archive', { nick: 'Anna', messages: 10_000, days: 900 });
  const baseline = await watchConversation(page, control, short!);
  const here = await watchConversation(page, control, long!);
  return [...here].map(([name, value]) => ({ name, value, baseline: baseline.get(name)! }));
}

/** Opened at its first message, so that all of it is there. */
async function watchConversation(page: Page, control: ControlClient, nick: string): Promise<Map<string, number>> {
  const id = await control.order('write', { from: nick, to: 'Anna', text: 'Bist du da?' });
  const variables = { id, messageCount: 100_000, pixelDensity: 1 };
  const { messenger } = await control.act('Anna', GetConversationDocument, variables);
  const [first] = messenger.conversation!.conversationMessages.messages;
  await control.act('Anna', StarMessengerMessageDocument, { id: first!.id });

  const view = page.locator('[data-test-id="view-messenger"]');
  const rows = view.locator('.Mur-ChatBubbleRow');
  const listed = view.locator('.Mur-ConversationRow').filter({ hasText: nick });
  const steps = new Map<string, number>();
  const watch = async (name: string, run: () => Promise<unknown>) => {
    await forgetSteps(page);
    await run();
    await page.waitForTimeout(1500);
    steps.set(name, await readLongestStep(page));
  };

  await page.goto(new URL('/', page.url()).href);
  await page.locator('[data-test-id="nav-messenger"]').click();
  await listed.waitFor();
  await page.waitForTimeout(3000);
  await slowDown(page, 4);
  await watch('opening it at its end', async () => {
    await listed.click();
    await rows.last().waitFor();
  });
  await page.locator('[data-test-id="messenger-overflow"]').click();
  await page.locator('[data-test-id="show-starred-messages"]').click();
  await watch('opening it at its first message', async () => {
    await view.locator('.Mur-DockedList').first().getByText(nick).click();
    await page.waitForFunction(
      id => document.querySelector(`[data-key="${id}"]`)?.getBoundingClientRect().top,
      first!.id,
      { timeout: 120_000 },
    );
  });
  await watch('scrolling', async () => {
    await rows.first().hover();
    for (let step = 0; step < 20; step++) await page.mouse.wheel(0, 700);
  });
  return steps;
}

/** Steps under 50 ms aren't told by the browser. */
const forgetSteps = (page: Page) =>
  page.evaluate(() => {
    const steps = { longest: 0 };
    Object.assign(window, { steps });
    new PerformanceObserver(list => {
      steps.longest = Math.max(steps.longest, ...list.getEntries().map(({ duration }) => duration));
    }).observe({ type: 'longtask' });
  });

const readLongestStep = (page: Page) =>
  page.evaluate(() => (window as unknown as { steps: { longest: number } }).steps.longest);
