import { isEmbedded } from './is-embedded.ts';
import { postToClient } from './post-to-client.ts';

interface AnalyticsEvent {
  /** The funnel that the event belongs to. */
  content_type: string;
  item_id: string;
}

interface LogOptions {
  contentType?: string;
  /** Replaces placeholders like %name% in the item, each once. */
  params?: Record<string, unknown>;
}

declare global {
  /** Receives the events of pages outside the client. Undefined unless a script on the page collects them. */
  var dataLayer: AnalyticsEvent[] | undefined;
}

/** Reports what visitors do. Inside the client's frame, the events are sent by the client. */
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
    // The collector is third-party code. Its errors must not interrupt a registration.
  }
}
