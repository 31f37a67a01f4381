import type { EndpointId } from '#connection/endpoints/endpoint-ids.ts';
import { serverOrigins } from '#shared/deployment.ts';

/** The page stands beside the chat server; those of developers share the one of the test server. */
export function getPresenterAddress(endpoint: EndpointId): string {
  const { chat } = serverOrigins[endpoint === 'DE' ? 'DE' : 'Test'];
  return `${chat}/static/system-app-overlay-presenter.html?v=2`;
}
