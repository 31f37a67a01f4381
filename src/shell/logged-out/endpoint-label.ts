import type { EndpointId } from '#connection/endpoints/endpoint-ids.ts';
import { defineTexts } from '#core/i18n/define-texts.ts';
import type { MessageDescriptor } from '#core/i18n/message-descriptor.ts';

/** These texts are only shown to developers, so they are English in every language. */
const label = (key: string, text: string) => ({
  id: `landingpage.server-switch-modal.server.${key}`,
  de: text,
  en: text,
});

const endpointLabels = defineTexts<EndpointId>({
  DE: label('de', 'Germany'),
  Dev: label('dev', 'Dev Server (User-Apps-Development)'),
  Local: label('local', 'Local'),
  Test: label('test', 'Test'),
});

export function getEndpointLabel(id: EndpointId): MessageDescriptor {
  if (!Object.hasOwn(endpointLabels, id)) throw new Error('Not supported');
  return endpointLabels[id];
}
