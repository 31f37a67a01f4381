import { basename, relative, sep } from 'node:path';
import type { Plugin } from 'vite';

const FEATURES = ['settings', 'apps', 'channel', 'messenger', 'profile', 'engagement'];

/** For each folder, the folders it must not lean on. The first match counts. */
const FLOORS: readonly (readonly [folder: string, above: readonly string[]])[] = [
  ['core', ['connection', 'ui', 'shell', ...FEATURES, 'startup', 'landing']],
  ['connection/client', ['ui', 'shell', ...FEATURES, 'startup', 'landing']],
  ['connection/auth', ['ui', 'shell', ...FEATURES, 'startup', 'landing']],
  ['connection/hooks', ['ui', 'shell', ...FEATURES, 'startup', 'landing']],
  ['connection/operations', ['ui', 'shell', ...FEATURES, 'startup', 'landing']],
  ['connection', ['shell', ...FEATURES, 'startup', 'landing']],
  ['ui', ['shell', ...FEATURES, 'startup', 'landing']],
  ['shell', [...FEATURES, 'startup', 'landing']],
  ['startup', ['landing']],
  ['', ['startup', 'landing']],
];

/** Says what is wrong with a static import between two files below `src/`, if anything. */
export function brokenRule(importer: string, imported: string): string | undefined {
  const target = imported.split('/')[0]!;
  const file = basename(imported);
  if (importer.split('/')[0] === target || file === 'service-ids.ts') return undefined;

  const [, above] = FLOORS.find(([folder]) => folder === '' || `${importer}/`.startsWith(`${folder}/`))!;
  const mayDeclare = importer.startsWith('startup/') || basename(importer) === 'module.tsx';
  if (above.includes(target) && !(mayDeclare && file === 'module.tsx')) return `${target} stands above it`;
  if (FEATURES.includes(target) && !(mayDeclare && file === 'module.tsx')) {
    return `it lies behind the door of ${target}: reach it by service id`;
  }
  return undefined;
}

/** Fails the build when a file imports statically what its floor or a feature's door keeps from it. */
export function houseRules(source: string): Plugin {
  const insideSource = (id: string) => {
    const path = relative(source, id.replace(/\?.*$/, '')).split(sep).join('/');
    return path.startsWith('..') || path.includes('node_modules') ? undefined : path;
  };
  return {
    name: 'house-rules',
    apply: 'build',
    moduleParsed({ id, importedIds }) {
      const importer = insideSource(id);
      if (!importer) return;
      for (const importedId of importedIds) {
        const imported = insideSource(importedId);
        const rule = imported && brokenRule(importer, imported);
        if (rule) this.error(`src/${importer} must not import src/${imported}: ${rule}.`);
      }
    },
  };
}
