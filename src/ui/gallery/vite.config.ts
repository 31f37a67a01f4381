import { fileURLToPath } from 'node:url';
import react from '@vitejs/plugin-react';
import { defineConfig } from 'vite';
import { staticUtilityStyles } from '../theme/static-utility-styles.ts';

const from = (path: string) => fileURLToPath(new URL(path, import.meta.url));

/** Builds the gallery for its browser tests. It is never shipped. */
export default defineConfig({
  root: from('.'),
  base: '/gallery/',
  plugins: [react(), staticUtilityStyles(from('../..'))],
  build: { outDir: from('../../../dist-gallery'), emptyOutDir: true },
});
