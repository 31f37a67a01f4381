import { execFileSync } from 'node:child_process';
import { readFileSync } from 'node:fs';
import { fileURLToPath } from 'node:url';
import react from '@vitejs/plugin-react';
import { defineConfig } from 'vitest/config';
import { contractTypes } from './scripts/build/contract-types.ts';
import { licences } from './scripts/build/licences.ts';
import { oldestBrowsers } from './scripts/build/oldest-browsers.ts';
import { refreshInjectedComponents } from './scripts/build/refresh-injected-components.ts';
import { startPage } from './scripts/build/start-page.ts';
import { galleryRoute } from './src/ui/gallery/dev-route.ts';
import { staticUtilityStyles } from './src/ui/theme/static-utility-styles.ts';

const root = fileURLToPath(new URL('.', import.meta.url));
const { version } = JSON.parse(readFileSync(`${root}package.json`, 'utf8'));

function revision(): string {
  try {
    return execFileSync('git', ['rev-parse', 'HEAD'], { cwd: root, stdio: ['ignore', 'pipe', 'ignore'] })
      .toString()
      .trim();
  } catch {
    return '0'.repeat(40); // built from an archive
  }
}

export default defineConfig({
  plugins: [
    react({ exclude: [/\/src\/landing\//, /\/node_modules\//] }),
    refreshInjectedComponents(),
    contractTypes(),
    licences(root),
    staticUtilityStyles(`${root}src`),
    galleryRoute(),
    startPage(),
  ],
  define: {
    __BUILD_VERSION__: JSON.stringify(version),
    __BUILD_REVISION__: JSON.stringify(revision()),
    __BUILD_PRODUCT__: JSON.stringify(process.env.MURVELS_PRODUCT ?? 'app'),
    // Lets walks act as a phone's app; a build for members must not.
    __SIMULATED_SHELL__: JSON.stringify(process.env.MURVELS_DEPLOY !== '1'),
  },
  build: {
    outDir: 'dist',
    manifest: true,
    target: oldestBrowsers,
    chunkSizeWarningLimit: 1000,
    rolldownOptions: {
      output: {
        codeSplitting: {
          groups: [
            { name: 'client', tags: ['$initial'], priority: 1 },
            // A login needs what all features start with: one file instead of fifty, each with its own way to the server.
            { name: 'login', test: /[\\/]services\.ts$/ },
            // The first screen of most members, with all that it draws at once.
            { name: 'channel', test: /[\\/]channel-root\.tsx$/ },
            // The channel's input and its surroundings, fetched as soon as the first messages are drawn.
            {
              name: 'chat-input',
              test: /[\\/](chat-input|mini-chat-trigger|channel-background-app-view|channel-app-background-spacer)\.tsx$/,
            },
          ],
        },
      },
    },
  },
  test: {
    include: ['src/**/*.test.{ts,tsx}', 'local-service/**/*.test.ts', 'scripts/**/*.test.ts'],
    chaiConfig: { truncateThreshold: 0 }, // shows long titles of test cases completely
  },
});
