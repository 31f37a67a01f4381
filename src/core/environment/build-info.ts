import { simulatedDesktopWindow } from './platform.ts';

const builtProduct = typeof __BUILD_PRODUCT__ === 'string' ? __BUILD_PRODUCT__ : 'app';

/** Information about the build. The licences of all packages are in a separate file, `virtual:licences`. */
export const BuildInfo = {
  /** The same build is used in browsers and native apps. */
  platform: 'native-shell',
  /** "ospra-messenger" is the messenger of the desktop edition, both in its own window and in the sidebar. */
  product: simulatedDesktopWindow ? 'ospra-messenger' : builtProduct,
  version: typeof __BUILD_VERSION__ === 'string' ? __BUILD_VERSION__ : '0.0.0',
  gitRevision: typeof __BUILD_REVISION__ === 'string' ? __BUILD_REVISION__ : '0'.repeat(40),
  isReleaseExperiment: false,
} as const;
