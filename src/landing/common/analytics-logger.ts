import { isEmbedded } from './is-embedded.ts';
import { postToClient } from './post-to-client.ts';

interface AnalyticsEvent {
  /** The funnel that the event belongs to. */
  content_type: string;
  item_id: string;
}

interface LogOptions {
  contentType?: string;
  /** Each value replaces its name between two percent signs in the item, once. */
  params?: Record<string, unknown>;
}

declare global {
  /** Where a page that stands alone leaves its events, if somebody collects them there. */
  var dataLayer: AnalyticsEvent[] | undefined;
}

/** Tells how members get along. Inside the client's frame the client passes it on. */
export function createAnalyticsLogger({ defaultContentType }: { defaultContentType: string }) {
  return {
    log(item: string, { contentType = defaultContentType, params = {} }: LogOptions = {}) {
      const item_id = Object.entries(params).reduce(
        (id, [name, value]) => id.replace(`%${name}%`, () => String(value)),
        item,
      );
      send({ content_type: contentType, item_id });
    },
  };
}

function send(event: AnalyticsEvent) {
  if (isEmbedded()) return postToClient({ type: 'analytics', params: event });
  try {
    globalThis.dataLayer?.push(event);
  } catch {
    // Whoever collects there brings code of their own. Its faults must not stop a registration.
  }
}
