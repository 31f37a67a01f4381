/*
 * Checks flags, variants and gates with a real `FeatureService`. Each test creates its own
 * service, so no values carry over between them. The ids of settings, however, are registered for
 * the whole module, so a test that defines a setting needs an id that no other one uses.
 */
import { renderToStaticMarkup } from 'react-dom/server';
import { expect, test, vi } from 'vitest';
import { ContainerContext } from '../container/container-context.ts';
import { Mv3Container } from '../container/mv3-container.ts';
import { $FeatureService } from '../service-ids.ts';
import { FeatureEnum } from './feature-enum.ts';
import { FeatureFlag } from './feature-flag.ts';
import { createFeatureGate } from './feature-gates.tsx';
import { FeatureService } from './feature-service.ts';
import { authenticityFlag, smileyTradeFlag } from './flags.ts';

test('a flag is off until it is loaded, and off again for the next member', async () => {
  const features = new FeatureService();
  // Takes the promise out of the state now, because the getter returns a different one after the
  // reset.
  const { isEnabledPromise: firstMemberWaits } = features.getState(smileyTradeFlag);
  const registerCommand = vi.fn();
  firstMemberWaits.then(registerCommand);
  expect(() => features.getState(smileyTradeFlag).isEnabledAssertLoaded).toThrow(
    'Flag "smileyTradeFlag" was expected to be loaded, but was not!',
  );

  // The reset puts a new promise in place of the pending one. The first member's promise therefore
  // never resolves, and their command isn't registered when the flag is turned on for the next
  // member.
  features.resetFeatureFlag(smileyTradeFlag);
  features.setFeatureFlagEnabled(smileyTradeFlag, true);
  expect(await features.getState(smileyTradeFlag).isEnabledPromise).toBe(true);
  expect(registerCommand).not.toHaveBeenCalled();
  // A single flag that is on is enough. The other one has never been loaded and counts as off.
  expect(features.hasSomeFlagsEnabled([authenticityFlag, smileyTradeFlag])).toBe(true);

  features.resetFeatureFlag(smileyTradeFlag);
  expect(features.hasSomeFlagsEnabled([authenticityFlag, smileyTradeFlag])).toBe(false);
});

test("a flag can have a default value, and its id can't be reused", () => {
  // `productionDefault` wins over `default`, so the flag is on although nothing has set it.
  const flag = FeatureFlag.create({ id: 'test', default: false, productionDefault: true });
  expect(new FeatureService().hasSomeFlagsEnabled([flag])).toBe(true);
  expect(() => FeatureFlag.create({ id: 'test' })).toThrow(
    'Tried to define the feature setting with "test" multiple times! The id must be unique.',
  );
});

test('a feature with variants only accepts known ones', async () => {
  const state = new FeatureService().getState(new FeatureEnum('testSides', new Set(['a', 'b'])));
  expect(() => state.setValue('c')).toThrow(
    'Invalid value "c" for feature enum "testSides". Valid values are "a", "b"',
  );
  // The refused value has left the promise pending, so it resolves with this one.
  state.setValue('b');
  expect([state.valueAssertLoaded, await state.valuePromise]).toEqual(['b', 'b']);
});

test('a gate shows its child depending on the flag, and passes further props on to it', () => {
  const container = new Mv3Container();
  container.globalScope.bind($FeatureService).toSingleton(FeatureService);
  const Gate = createFeatureGate(authenticityFlag);
  // Static markup doesn't follow later changes of the flag, so it is drawn anew for each
  // expectation.
  const draw = () =>
    renderToStaticMarkup(
      <ContainerContext value={container}>
        <Gate.OnActive title="row">
          <b title="own">on</b>
        </Gate.OnActive>
        <Gate.OnInactive>
          <i>off</i>
        </Gate.OnInactive>
      </ContainerContext>,
    );

  expect(draw()).toBe('<i>off</i>');
  container.getService($FeatureService).setFeatureFlagEnabled(authenticityFlag, true);
  // The title of the gate replaces the child's own, because `cloneElement` prefers the props it is
  // given.
  expect(draw()).toBe('<b title="row">on</b>');
});
