import { $UserService } from '#connection/service-ids.ts';
import { createInjectedComponent } from '#core/container/injected-component.tsx';
import { $CommandService } from '#shell/service-ids.ts';
import { getPressableDomProps } from '#ui/layout/press.ts';
import { Text } from '#ui/text/text.tsx';
import { premiumShopCommand } from './premium-shop-command.ts';
import './premium.css';

/** PLUS or BASIC. The latter leads to the former. */
export const MurvelsPlusStatusBadge = createInjectedComponent(
  { name: 'MurvelsPlusStatusBadge', inject: { users: $UserService, commands: $CommandService } },
  function MurvelsPlusStatusBadge({ users: { currentUser }, commands }) {
    if (!currentUser) return null;
    const isPlus = currentUser.hasMurvelsPlus;
    const openShop = () => void commands.parseAndInvokeCommand(premiumShopCommand);
    return (
      <span
        className={`MurvelsPlusPill content-is-dark ${isPlus ? '' : 'basic'}`}
        {...getPressableDomProps({ pointerCallback: isPlus ? undefined : openShop })}
      >
        <Text type="tiny" bold textAlign="center">
          {isPlus ? 'PLUS' : 'BASIC'}
        </Text>
      </span>
    );
  },
);
