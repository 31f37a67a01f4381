import type { EndpointId } from '#connection/endpoints/endpoint-ids.ts';
import { serverOrigins } from '#shared/deployment.ts';

/** The page is served by the chat server. Development endpoints use that of the test server. */
export function getPresenterAddress(endpoint: EndpointId): string {
  const { chat } = serverOrigins[endpoint === 'DE' ? 'DE' : 'Test'];
  return `${chat}/static/system-app-overlay-presenter.html?v=2`;
}
