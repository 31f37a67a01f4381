/*
 * Checks with pairs of paths which imports between folders brokenRule refuses and which it lets
 * pass.
 */
import { expect, test } from 'vitest';
import { brokenRule } from './house-rules.ts';

// The file matters, not just the folder: messenger/module.tsx may import profile/module.tsx, but
// messenger/services.ts may not.
test.each([
  ['core/i18n/i18n.ts', 'ui/text/text.tsx', true],
  ['connection/client/mv3-client.ts', 'ui/text/text.tsx', true],
  ['connection/user/badge.tsx', 'ui/text/text.tsx', false],
  ['ui/input/rich-input.tsx', 'shell/service-ids.ts', false],
  ['shell/navigation/nav.tsx', 'settings/settings-main-view.tsx', true],
  ['messenger/services.ts', 'profile/profile-view.tsx', true],
  ['messenger/module.tsx', 'profile/module.tsx', false],
  ['messenger/services.ts', 'profile/module.tsx', true],
  ['startup/app-modules.ts', 'messenger/module.tsx', false],
  ['startup/app-modules.ts', 'messenger/services.ts', true],
  ['messenger/list.tsx', 'startup/main.ts', true],
])('%s imports %s: refused %s', (importer, imported, isRefused) => {
  // Any truthy result counts as a refusal; which rule was broken isn't compared.
  expect(Boolean(brokenRule(importer, imported))).toBe(isRefused);
});
