import type { Plugin } from 'vite';

const declaration = /^(?:export )?const ([A-Z]\w*) = createInjectedComponent\(/gm;

/** Hot refresh looks for component functions and overlooks those that stand within a call: it is told of them. */
export function refreshInjectedComponents(): Plugin {
  let isRefreshing = false;
  return {
    name: 'refresh-injected-components',
    enforce: 'pre',
    configResolved: config => {
      isRefreshing = config.command === 'serve' && config.server.hmr !== false; // tests are served, too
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
