/*
 * Checks the handler registry by pushing payment results through a test connection instead of
 * calling the class directly.
 */
import { expect, test } from 'vitest';
import { paymentSubscription } from '#connection/operations/notifications.ts';
import { startTestClient } from '../../testing/test-client.ts';
import { PaymentSubscriptionHandler } from './payment-subscription-handler.ts';

test('a payment handler is called once, with the result for its product', async () => {
  const { connection, make } = startTestClient();
  const payments = make(PaymentSubscriptionHandler);
  const heard: string[] = [];
  payments.registerPaymentHandler('plus', ({ __typename, productId }) => heard.push(`${__typename} ${productId}`));
  // The result for `coins` has no handler and is dropped, the first `plus` uses up the handler,
  // and the second `plus` finds none. So one entry is heard.
  for (const productId of ['coins', 'plus', 'plus']) {
    await connection.push(paymentSubscription, { __typename: 'PaymentFailed', productId });
  }
  expect(heard).toEqual(['PaymentFailed plus']);
});
