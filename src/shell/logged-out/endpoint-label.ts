import type { EndpointId } from '#connection/endpoints/endpoint-ids.ts';
import { declareMessage, type MessageDescriptor } from '#core/i18n/message-descriptor.ts';

const label = (key: string, defaultFormat: string) =>
  declareMessage({ id: `landingpage.server-switch-modal.server.${key}`, defaultFormat });

const endpointLabels: Readonly<Record<EndpointId, MessageDescriptor>> = {
  DE: label('de', 'Germany'),
  Dev: label('dev', 'Dev Server (User-Apps-Development)'),
  Local: label('local', 'Local'),
  Test: label('test', 'Test'),
};

export function getEndpointLabel(id: EndpointId): MessageDescriptor {
  if (!Object.hasOwn(endpointLabels, id)) throw new Error('Not supported');
  return endpointLabels[id];
}
