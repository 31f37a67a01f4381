/*
 * Tests the start of the app with a real container and module service, but with a single step
 * whose outcome each test chooses. The clock is faked, so that the pauses between attempts take no
 * time.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { defineServiceId } from '#core/container/service-id.ts';
import { createAppLoadingProvider } from '#core/modules/app-loading-provider.ts';
import { ModuleDefinition } from '#core/modules/module-definition.ts';
import { createAppContainer, ModuleService } from '#core/modules/module-service.ts';
import { AppLoadingService } from './app-loading-service.ts';

interface Step {
  run(): Promise<void>;
}
const $Step = defineServiceId<Step>('$Step');

/**
 * The step is bound under `$Step`, because the service under test loads it by its id. Modules must
 * also be made known, or the wait for login modules wouldn't find them.
 */
function createService(run: Step['run'], modules: readonly ModuleDefinition[] = []) {
  const container = createAppContainer(modules);
  container.globalScope.bind($Step).toConstant({ run });
  const steps = [createAppLoadingProvider($Step, step => step.run())];
  const moduleService = new ModuleService(container);
  for (const module of modules) moduleService.addKnownModule(module);
  return new AppLoadingService(steps, moduleService);
}

beforeEach(() => void vi.useFakeTimers());
afterEach(() => void vi.useRealTimers());

test('a step that fails is tried again', async () => {
  const run = vi.fn<Step['run']>().mockRejectedValueOnce(new Error()).mockResolvedValue();
  const service = createService(run);
  const init = service.init();
  // Covers the first pause of 1000 ms, after which the second attempt succeeds.
  await vi.advanceTimersByTimeAsync(1000);
  await init;
  expect([service.isReady, service.hasFailed]).toEqual([true, false]);
});

test('a step that keeps failing is reported', async () => {
  const service = createService(() => Promise.reject(new Error('no answer')));
  // The expectation is attached before the clock moves, so that the rejection is handled when it
  // comes. Three attempts with pauses of 1 s and 3 s end after 4 s.
  const init = expect(service.init()).rejects.toThrow('no answer');
  await vi.advanceTimersByTimeAsync(10_000);
  await init;
  expect([service.isReady, service.hasFailed]).toEqual([false, true]);
});

test("a feature whose file is missing doesn't prevent the login, and nothing continues after a logout", async () => {
  const broken = new ModuleDefinition({
    name: 'broken',
    loadEvent: 'onLogin',
    load: () => Promise.reject(new Error('gone')),
  });
  const service = createService(() => Promise.resolve(), [broken]);
  await service.init();
  expect(service.isReady).toBe(true);

  const left = createService(() => Promise.resolve());
  const init = left.init();
  // Disposes the service while `init` is still waiting, so it returns before it sets `isReady`.
  left.dispose();
  await init;
  expect(left.isReady).toBe(false);
});
