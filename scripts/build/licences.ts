/*
 * Provides the list of packages and licence texts as a virtual module. During development, `load`
 * reads the direct dependencies from package.json and returns the finished array. In a build, the
 * bundled packages aren't known at that point, so `load` leaves a placeholder that `renderChunk`
 * swaps for the list gathered from modules and style sheets. `configResolved` chooses between the
 * two ways by setting `isBuild`.
 */
import { existsSync, readdirSync, readFileSync } from 'node:fs';
import { dirname, join } from 'node:path';
import type { Plugin } from 'vite';

const MODULE_ID = 'virtual:licences';
const PLACEHOLDER = '__SHIPPED_LICENCES__';

interface UsedLicense {
  name: string;
  version: string;
  licenseName: string;
  id: string;
  licenseText: string;
  repository: string;
}

function readLicense(folder: string): UsedLicense {
  // The licence may be given as a string or as an object with a type. Otherwise its name stays
  // empty.
  const { name, version, license } = JSON.parse(readFileSync(join(folder, 'package.json'), 'utf8'));
  const textFile = readdirSync(folder).find(file => /^licen[cs]e/i.test(file));
  return {
    name,
    version,
    licenseName: typeof license === 'string' ? license : (license?.type ?? ''),
    id: `${name}@${version}`,
    licenseText: textFile ? readFileSync(join(folder, textFile), 'utf8').trim() : '',
    repository: '',
  };
}

const byName = (a: UsedLicense, b: UsedLicense) => a.name.localeCompare(b.name);

/** Returns the package folder of a module, for paths such as …/node_modules/@scope/name/dist/x.js. */
const packageFolder = (id: string) => id.match(/^.*\/node_modules\/(?:@[^/]+\/)?[^/]+(?=\/)/)?.[0];

/** Returns the packages that a style sheet refers to. Packages with fonts only appear there. */
function packagesNamedByStyles(file: string): string[] {
  const styles = readFileSync(file, 'utf8');
  const imported = [...styles.matchAll(/@import "(\.[^"]+)"/g)].map(([, path]) => join(dirname(file), path!));
  const named = [...styles.matchAll(/url\("((?:@[^/"]+\/)?[\w-]+)\//g)].map(([, name]) => name!);
  return [...named, ...imported.flatMap(packagesNamedByStyles)];
}

/** Provides `virtual:licences`, a list of all packages in the bundle with their licences. */
export function licences(root: string): Plugin {
  let isBuild = false;
  return {
    name: 'licences',
    configResolved: config => {
      isBuild = config.command === 'build';
    },
    resolveId: id => (id === MODULE_ID ? `\0${MODULE_ID}` : undefined),
    load(id) {
      if (id !== `\0${MODULE_ID}`) return;
      if (isBuild) return `export const usedLicenses = JSON.parse(${JSON.stringify(PLACEHOLDER)});`;
      const { dependencies } = JSON.parse(readFileSync(join(root, 'package.json'), 'utf8'));
      const folders = Object.keys(dependencies).map(name => join(root, 'node_modules', name));
      return `export const usedLicenses = ${JSON.stringify(folders.map(readLicense).sort(byName))};`;
    },
    // Replaces the placeholder at this point, because only now the packages in the bundle are known.
    renderChunk(code) {
      if (!code.includes(PLACEHOLDER)) return;
      const modules = [...this.getModuleIds()];
      const fonts = modules.filter(id => id.endsWith('.css') && existsSync(id)).flatMap(packagesNamedByStyles);
      const folders = new Set([...modules.map(packageFolder), ...fonts.map(name => join(root, 'node_modules', name))]);
      // The project's own modules have no package folder. They appear as undefined in the set and
      // drop out here.
      const shipped = [...folders].filter(folder => folder && existsSync(join(folder, 'package.json')));
      const list = JSON.stringify(shipped.map(folder => readLicense(folder!)).sort(byName));
      // Accepts each kind of quote, because the output may not keep the original ones. The
      // replacement is a function, so that "$&" in a licence text isn't taken for a pattern. The
      // list is stringified a second time because the code passes a string literal to JSON.parse.
      return code.replace(new RegExp(`(["'\`])${PLACEHOLDER}\\1`), () => JSON.stringify(list));
    },
  };
}
