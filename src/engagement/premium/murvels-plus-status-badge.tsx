/*
 * Renders the membership of the current user as a pill and connects it to the payment module. Only
 * the basic pill gets a press callback, and that leads to the command which opens the shop.
 */
import { $UserService } from '#connection/service-ids.ts';
import { createInjectedComponent } from '#core/container/injected-component.tsx';
import { getPressableDomProps } from '#ui/layout/press.ts';
import { Text } from '#ui/text/text.tsx';
import { $PaymentModule } from './service-ids.ts';
import './premium.css';

/** Shows PLUS or BASIC. Pressing BASIC opens the premium shop. */
export const MurvelsPlusStatusBadge = createInjectedComponent(
  { name: 'MurvelsPlusStatusBadge', inject: { users: $UserService, payment: $PaymentModule } },
  function MurvelsPlusStatusBadge({ users: { currentUser }, payment }) {
    // Without a user neither label would be true, so nothing is shown.
    if (!currentUser) return null;
    // Decides the style, the callback and the label together, so a member who has premium already
    // is not led to the shop.
    const isPlus = currentUser.hasMurvelsPlus;
    return (
      <span
        className={`MurvelsPlusPill content-is-dark ${isPlus ? '' : 'basic'}`}
        {...getPressableDomProps({ pointerCallback: isPlus ? undefined : () => payment.openOverviewModal() })}
      >
        <Text type="tiny" bold textAlign="center">
          {isPlus ? 'PLUS' : 'BASIC'}
        </Text>
      </span>
    );
  },
);
