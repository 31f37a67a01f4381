import type { Plugin } from 'vite';

const declaration = /^(?:export )?const ([A-Z]\w*) = createInjectedComponent\(/gm;

/**
 * Registers components for hot updates that are defined inside a function call. The standard plugin only finds
 * top-level functions.
 */
export function refreshInjectedComponents(): Plugin {
  let isRefreshing = false;
  return {
    name: 'refresh-injected-components',
    enforce: 'pre',
    configResolved: config => {
      // Tests also use the "serve" command, but without hot updates.
      isRefreshing = config.command === 'serve' && config.server.hmr !== false;
    },
    transform: {
      filter: { id: /\/src\/.*\.tsx$/, code: 'createInjectedComponent(' },
      handler(code) {
        if (!isRefreshing) return;
        const names = [...code.matchAll(declaration)].map(([, name]) => name);
        return { code: [code, ...names.map(name => `$RefreshReg$(${name}, '${name}');`)].join('\n'), map: null };
      },
    },
  };
}
