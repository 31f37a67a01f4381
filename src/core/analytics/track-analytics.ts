/*
 * Routes one general tracking call to the method of the analytics service that fits its action,
 * then runs the caller's callback. The service is looked up on each call, so the app container
 * must be initialised before the first event; otherwise the lookup throws and the callback doesn't
 * run.
 */
import { getMv3Container } from '../container/app-container.ts';
import { $Mv3Firebase } from '../service-ids.ts';

interface PurchasedItem {
  readonly id: string;
  readonly name: string;
  readonly category: string;
  readonly price: number;
  readonly transactionId: string;
  readonly currency: string;
}

interface TrackedParams {
  readonly event_category?: string;
  /** Objects are sent as JSON. */
  readonly event_label?: string | object;
  readonly value?: number;
  readonly name?: string;
  readonly event_callback?: () => void;
  readonly items?: readonly PurchasedItem[];
}

/** Sends an event to the analytics service. Only three actions have an event type of their own. */
export function trackAnalytics(_kind: 'event', action: string, params: TrackedParams): void {
  const { event_callback, items, ...rest } = params;
  const { event_category, name, value } = rest;
  const event_label = typeof rest.event_label === 'object' ? JSON.stringify(rest.event_label) : rest.event_label;
  const { analytics } = getMv3Container().getService($Mv3Firebase);

  if (action === 'timing_complete') {
    // A missing value is sent as 0. Without a name nothing is logged, but the callback below still
    // runs.
    if (name) analytics.logEvent(action, { name, value: value ?? 0, event_category, event_label });
  } else if (action === 'purchase') {
    // Only the first item is reported. Without one, the spread adds nothing and the purchase
    // carries just its value.
    analytics.logPurchase({ value, ...describePurchase(items?.[0]) });
  } else if (action === 'pageview') {
    analytics.logEvent('page_view', { ...rest, event_label });
  } else {
    // The action itself isn't sent: category 'menu' with label 'open' becomes content_type 'menu'
    // and item_id 'open'.
    analytics.logSelectContent({ content_type: event_category ?? '', item_id: event_label ?? '' });
  }
  event_callback?.();
}

function describePurchase(item: PurchasedItem | undefined) {
  return (
    item && {
      items: [{ item_id: item.id, item_name: item.name, item_category: item.category, price: item.price }],
      transaction_id: item.transactionId,
      currency: item.currency,
    }
  );
}
