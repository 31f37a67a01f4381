import { gzipSync } from 'node:zlib';
import type { Plugin, Rollup } from 'vite';

/** Fails the build if the scripts that a page loads at the start exceed its budget, in gzipped bytes. */
export function scriptBudget(budgets: Record<string, number>): Plugin {
  return {
    name: 'landing:script-budget',
    apply: 'build',
    generateBundle: {
      order: 'post',
      handler(_, bundle) {
        for (const chunk of Object.values(bundle)) {
          const budget = chunk.type === 'chunk' && chunk.isEntry && budgets[chunk.name];
          if (!budget) continue;
          const size = startScripts(chunk, bundle).reduce((sum, { code }) => sum + gzipSync(code).length, 0);
          const verdict = `${chunk.name}: ${size} of ${budget} bytes of script, gzipped`;
          if (size > budget) this.error(verdict);
          this.info(verdict);
        }
      },
    },
  };
}

function startScripts(entry: Rollup.OutputChunk, bundle: Rollup.OutputBundle) {
  const files = new Set([entry.fileName]);
  for (const file of files) {
    const chunk = bundle[file];
    if (chunk?.type === 'chunk') for (const imported of chunk.imports) files.add(imported);
  }
  return [...files].flatMap(file => {
    const chunk = bundle[file];
    return chunk?.type === 'chunk' ? [chunk] : [];
  });
}
