import type { Plugin } from 'vite';
import config from '../../codegen.ts';

export async function generateContractTypes(): Promise<void> {
  const { generate } = await import('@graphql-codegen/cli'); // too heavy for those who only build
  await generate({ ...config, silent: true }, true);
}

/** While developing, the types follow every change of a document. */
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
