import type { Plugin } from 'vite';
import config from '../../codegen.ts';

export async function generateContractTypes(): Promise<void> {
  // Loaded on demand, because a production build doesn't need it.
  const { generate } = await import('@graphql-codegen/cli');
  await generate({ ...config, silent: true }, true);
}

/** Vite plugin that generates the types again during development whenever a GraphQL document changes. */
export function contractTypes(): Plugin {
  let running = Promise.resolve();
  return {
    name: 'contract-types',
    apply: 'serve',
    configureServer({ watcher, config: { logger } }) {
      watcher.on('all', (_event, file) => {
        if (!file.endsWith('.graphql')) return;
        running = running.then(generateContractTypes).catch((error: Error) => logger.error(error.message));
      });
    },
  };
}
