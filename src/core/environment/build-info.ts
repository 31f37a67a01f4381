import { simulatedDesktopWindow } from './platform.ts';

const builtProduct = typeof __BUILD_PRODUCT__ === 'string' ? __BUILD_PRODUCT__ : 'app';

/** What the build wrote into itself. The packages with their licences are a file of their own: `virtual:licences`. */
export const BuildInfo = {
  /** One build serves the native shells and the browser. */
  platform: 'native-shell',
  /** "ospra-messenger" is the messenger of the desktop edition, in both of its windows. */
  product: simulatedDesktopWindow ? 'ospra-messenger' : builtProduct,
  version: typeof __BUILD_VERSION__ === 'string' ? __BUILD_VERSION__ : '0.0.0',
  gitRevision: typeof __BUILD_REVISION__ === 'string' ? __BUILD_REVISION__ : '0'.repeat(40),
  isReleaseExperiment: false,
} as const;
