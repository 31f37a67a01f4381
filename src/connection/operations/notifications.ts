import { defineOperation } from '../client/graphql-operation.ts';
import {
  ActivePromotionsDocument,
  NotificationsDocument,
  PaymentSubscriptionDocument,
  PromotionEventsDocument,
} from './notifications.generated.ts';

export const notifications = defineOperation(NotificationsDocument, ['notificationReceived']);
export const paymentSubscription = defineOperation(PaymentSubscriptionDocument, ['paymentEvent']);
export const promotionEvents = defineOperation(PromotionEventsDocument, ['promotionEvent']);
export const activePromotions = defineOperation(ActivePromotionsDocument, ['promotions', 'activePromotions']);
