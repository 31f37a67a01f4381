/*
 * Checks the linter's import rules against a table of allowed and refused imports. The test writes
 * one small file per case into a temporary project with the real biome.json, lints them all in one
 * run, and compares the importers named in the output with those expected to be refused.
 */
import { spawnSync } from 'node:child_process';
import { copyFileSync, mkdirSync, mkdtempSync, rmSync, writeFileSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { dirname, join } from 'node:path';
import { expect, test } from 'vitest';

/**
 * Importer, imported file, and whether the linter must refuse the import. Each importer may appear
 * only once, as its path becomes the file to write. Its path also must not begin another's,
 * because the output is searched for it as plain text.
 */
const cases = [
  ['core/i18n/i18n.ts', 'ui/text/text.tsx', true],
  ['connection/client/mv3-client.ts', 'ui/text/text.tsx', true],
  ['connection/user/badge.tsx', 'ui/text/text.tsx', false],
  ['ui/input/rich-input.tsx', 'shell/service-ids.ts', false],
  ['shell/navigation/nav.tsx', 'settings/settings-main-view.tsx', true],
  ['messenger/services.ts', 'profile/profile-view.tsx', true],
  ['messenger/module.tsx', 'profile/module.tsx', false],
  ['messenger/other-services.ts', 'profile/module.tsx', true],
  ['startup/app-modules.ts', 'messenger/module.tsx', false],
  ['startup/start-up.ts', 'messenger/services.ts', true],
  ['messenger/list.tsx', 'startup/main.ts', true],
  ['a-new-folder/list.tsx', 'messenger/list.tsx', true],
  ['messenger/list.test.ts', 'profile/profile-view.tsx', false],
] as const;

test('the linter reports imports between the wrong layers and of internal files', () => {
  const project = mkdtempSync(join(tmpdir(), 'imports-'));
  copyFileSync('biome.json', join(project, 'biome.json'));
  for (const [importer, imported] of cases) {
    const file = join(project, 'src', importer);
    mkdirSync(dirname(file), { recursive: true });
    writeFileSync(file, `export const load = () => import('#${imported}');\n`);
  }
  const { stdout } = spawnSync(
    join(process.cwd(), 'node_modules/.bin/biome'),
    ['lint', '--vcs-enabled=false', '--reporter=github', '--max-diagnostics=none', 'src'],
    { cwd: project, encoding: 'utf8' },
  );
  // Removed before the comparison, so that a failed expectation leaves no folder behind.
  rmSync(project, { recursive: true });
  const refused = cases.filter(([importer]) => stdout.includes(`src/${importer}`));
  expect(refused).toEqual(cases.filter(([, , isRefused]) => isRefused));
});
