import { defineOperation } from '../client/graphql-operation.ts';
import {
  ActivePromotionsDocument,
  NotificationsDocument,
  PaymentSubscriptionDocument,
  PromotionEventsDocument,
  RegisterFirebaseIdDocument,
  RemoveFirebaseIdDocument,
} from './notifications.generated.ts';

export const registerFirebaseId = defineOperation(RegisterFirebaseIdDocument, [
  'pushnotification',
  'registerFirebaseInstanceId',
  '__typename',
]);
export const removeFirebaseId = defineOperation(RemoveFirebaseIdDocument, [
  'pushnotification',
  'removeFirebaseInstanceId',
  '__typename',
]);
export const notifications = defineOperation(NotificationsDocument, ['notificationReceived']);
export const paymentSubscription = defineOperation(PaymentSubscriptionDocument, ['paymentEvent']);
export const promotionEvents = defineOperation(PromotionEventsDocument, ['promotionEvent']);
export const activePromotions = defineOperation(ActivePromotionsDocument, ['promotions', 'activePromotions']);
