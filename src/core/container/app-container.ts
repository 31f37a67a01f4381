import { AssertionError } from '../foundation/assertion-error.ts';
import type { Mv3Container } from './mv3-container.ts';

let appContainer: Mv3Container | undefined;

/** Start-up stores the built container here, once in the page's life. */
export function dangerouslyInitMv3Container(container: Mv3Container): void {
  if (appContainer) throw new AssertionError('Only call this method once.');
  appContainer = container;
}

/** For code outside components and services. */
export function getMv3Container(): Mv3Container {
  if (!appContainer) {
    throw new AssertionError('No container available. You should call dangerouslyInitMv3Container first.');
  }
  return appContainer;
}
