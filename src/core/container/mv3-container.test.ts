/*
 * Tests the container through its two scopes: how long services live, what they can depend on and
 * how failures stay contained. Before each test a new container gets a page service and two
 * constants under one id; the tests then add bindings and switch the login state. `MemberService`
 * writes to the shared `log` when it is made and disposed, so the order of the entries shows its
 * lifetime.
 */
import { beforeEach, expect, test, vi } from 'vitest';
import { lazy, many } from './dependencies.ts';
import { Mv3Container } from './mv3-container.ts';
import { defineServiceId } from './service-id.ts';

const $Page = defineServiceId<PageService>('$Page');
const $Member = defineServiceId<MemberService>('$Member');
const $Late = defineServiceId<object>('$Late');
const $Failing = defineServiceId<object>('$Failing');
const $Entry = defineServiceId<string>('$Entry');

let log: string[];

class PageService {}

class MemberService {
  static readonly inject = [$Page, many($Entry), lazy($Late)] as const;

  constructor(
    readonly page: PageService,
    readonly entries: readonly string[],
    readonly loadLate: () => Promise<object>,
  ) {
    log.push('member made');
  }

  dispose() {
    log.push('member disposed');
  }
}

let container: Mv3Container;

beforeEach(() => {
  log = [];
  container = new Mv3Container();
  // `MemberService` receives its loader while it is constructed, so without a resolver creating it
  // would already throw.
  container.setLazyResolver(() => async () => ({ late: true }));
  container.globalScope.bind($Page).toSingleton(PageService);
  container.globalScope.bind($Entry).toConstant('first');
  container.globalScope.bind($Entry).toConstant('second');
});

test('a second member gets no services of the first one', async () => {
  container.loggedInScope.bind($Member).toSingletonAutostart(MemberService);
  // While logged out, lookups go to the page's container, which never receives bindings of the
  // member scope.
  expect(() => container.getService($Member)).toThrow('$Member');
  expect(log).toEqual([]);

  container.setLoggedInState(true);
  const first = container.getService($Member);
  // Repeating the current state keeps the existing container, and with it the service.
  container.setLoggedInState(true);
  expect(container.getService($Member)).toBe(first);
  expect(first).toMatchObject({ page: container.getService($Page), entries: ['first', 'second'] });
  expect(await first.loadLate()).toEqual({ late: true });

  container.setLoggedInState(false);
  container.setLoggedInState(true);
  expect(container.getService($Member)).not.toBe(first);
  // The page service lives in the parent container, so it outlasts the logout.
  expect(container.getService($Member).page).toBe(first.page);
  expect(log).toEqual(['member made', 'member disposed', 'member made']);
});

test("a service that fails when it is created or disposed is reported and doesn't affect others", () => {
  // Reported errors surface in timers. Fake ones hold them back until `report` runs the next.
  vi.useFakeTimers();
  class Unable {
    constructor() {
      throw new Error('broken start');
    }
  }
  // The id is bound in both scopes: the page's binding fails when it starts, the member's when it
  // is disposed.
  container.globalScope.bind($Failing).toSingletonAutostart(Unable);
  container.loggedInScope.bind($Failing).toConstant({
    dispose() {
      throw new Error('broken end');
    },
  });
  container.loggedInScope.bind($Member).toSingletonAutostart(MemberService);
  const report = () => vi.advanceTimersToNextTimer();

  container.setLoggedInState(true);
  expect(log).toEqual(['member made']);
  expect(report).toThrow('broken start');

  container.setLoggedInState(false);
  expect(log).toEqual(['member made', 'member disposed']);
  expect(() => container.getService($Member)).toThrow();
  // Disposal comes first during logout, so its error is next in line, although the page's failed
  // service is tried again afterwards.
  expect(report).toThrow('broken end');
  vi.useRealTimers();
});

test('a service of the page that requests one of the member fails', () => {
  class Greedy {
    static readonly inject = [$Member] as const;
    constructor(readonly member: MemberService) {}
  }
  const $Greedy = defineServiceId<Greedy>('$Greedy');
  container.globalScope.bind($Greedy).toSingleton(Greedy);
  container.loggedInScope.bind($Member).toSingleton(MemberService);
  container.setLoggedInState(true);

  // The lookup starts in the member's container and finds the binding in its parent, which
  // resolves dependencies itself and can't see down into its child.
  expect(() => container.getService($Greedy)).toThrow('No service is bound under $Member.');
});

test('reports circular dependencies, and several services with the same id', () => {
  const $A = defineServiceId<object>('$A');
  const $B = defineServiceId<object>('$B');
  class A {
    static readonly inject = [$B] as const;
    constructor(readonly b: object) {}
  }
  class B {
    static readonly inject = [$A] as const;
    constructor(readonly a: object) {}
  }
  container.globalScope.bind($A).toSingleton(A);
  container.globalScope.bind($B).toSingleton(B);

  // The second request for $A throws with its own id; then $B and the outer $A each append theirs
  // while the error passes through them.
  expect(() => container.getService($A)).toThrow('in a circle: $A ← $B ← $A');
  expect(() => container.getService($Entry)).toThrow('Several services are bound under $Entry.');
});

test('a binding can replace a previous one', () => {
  // Removes both constants from the setup, so exactly one binding is left and the lookup is no
  // longer ambiguous.
  container.globalScope.rebind($Entry).toConstant('only');
  expect(container.getService($Entry)).toBe('only');
});
