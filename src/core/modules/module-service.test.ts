/*
 * Runs real modules through a real container and observes them from outside: through the order in
 * which their `load` functions run, the services that can be read afterwards, and the errors that
 * reach the console. The first test follows one container through login, logout and another login.
 * The other two cover failures, one while creating a service and one while fetching a module's
 * code.
 */
import { expect, test, vi } from 'vitest';
import { defineServiceId } from '../container/service-id.ts';
import { ModuleDefinition } from './module-definition.ts';
import { $ModuleService, createAppContainer } from './module-service.ts';

const $Chat = defineServiceId<{ name: string }>('$Chat');
const $Static = defineServiceId<string>('$Static');

test('loads a module once, after its dependencies, and provides its services after every login', async () => {
  const order: string[] = [];
  const contacts = new ModuleDefinition({ name: 'contacts', load: () => void order.push('contacts') });
  const chat = new ModuleDefinition({
    name: 'chat',
    dependencies: [contacts],
    providedServices: { $Chat },
    loadStatic: container => container.globalScope.bind($Static).toConstant('there at once'),
    load: container => {
      order.push('chat');
      container.loggedInScope.bind($Chat).toConstant({ name: 'chat' });
    },
  });
  const container = createAppContainer([chat]);
  const modules = container.getService($ModuleService);

  // No known module lists `$Static` among its provided services, so nothing is loaded and the
  // binding made by `loadStatic` answers.
  expect(await modules.loadServiceAndModule($Static)).toBe('there at once');
  expect(order).toEqual([]);

  container.setLoggedInState(true);
  expect(modules.getService($Chat)).toBeNull();
  // Both calls start before the module is loaded and share one promise, so `order` gets each name
  // only once.
  const [first, second] = await Promise.all([modules.loadServiceAndModule($Chat), modules.loadServiceAndModule($Chat)]);
  expect(first).toBe(second);
  expect(order).toEqual(['contacts', 'chat']);
  // `contacts` was not passed to the container. It becomes known when `chat` loads its
  // dependencies, and therefore comes second.
  expect([...modules.knownModules]).toEqual([chat, contacts]);

  // Logging out must not undo the binding made by `load`, because the module isn't loaded a second
  // time.
  container.setLoggedInState(false);
  container.setLoggedInState(true);
  expect(modules.getService($Chat)).toEqual({ name: 'chat' });
  expect(order).toEqual(['contacts', 'chat']);
});

test("a service that can't be created is null, and the error is reported", () => {
  const report = vi.spyOn(console, 'error').mockImplementation(() => {});
  const container = createAppContainer([]);
  const modules = container.getService($ModuleService);
  expect(modules.getService($Chat)).toBeNull();
  expect(report).not.toHaveBeenCalled();
  container.globalScope.bind($Chat).toDynamicSingleton({}, () => {
    throw new Error('no nick');
  });
  // Now the service is bound, so the factory runs and throws. The error is reported on the way,
  // and the caller still gets null.
  expect(modules.getService($Chat)).toBeNull();
  expect(report).toHaveBeenCalledExactlyOnceWith(
    expect.objectContaining({ message: '$Chat could not be made: no nick' }),
  );
  report.mockRestore();
});

test('repeats a failed request several times, and again when the module is next needed', async () => {
  vi.useFakeTimers();
  const report = vi.spyOn(console, 'error').mockImplementation(() => {});
  const fetchPart = vi.fn<() => Promise<{ registerServices(): void }>>().mockRejectedValue(new Error('offline'));
  // The values for one call are used up first: call 1 fails, call 2 succeeds, and from call 3 on
  // each call fails again.
  fetchPart.mockRejectedValueOnce(new Error('offline')).mockResolvedValueOnce({ registerServices: () => {} });
  const container = createAppContainer([]);
  const modules = container.getService($ModuleService);

  const recovering = modules.loadModule(new ModuleDefinition({ name: 'a', load: { from: fetchPart } }));
  await vi.runAllTimersAsync();
  await expect(recovering).resolves.toBeUndefined();

  const module = new ModuleDefinition({ name: 'b', load: { from: fetchPart } });
  // The expectation is attached before the timers run, so that the rejection already has a handler
  // when it occurs.
  const failure = expect(modules.loadModule(module)).rejects.toThrow('offline');
  await vi.runAllTimersAsync();
  await failure;
  expect(report).toHaveBeenCalledOnce();

  // The failed promise was dropped by both the service and the module, so this load requests the
  // code anew.
  fetchPart.mockResolvedValue({ registerServices: () => {} });
  await modules.loadModule(module);
  report.mockRestore();
  vi.useRealTimers();
});
