import { createElement } from 'react';
import { createInjectedComponent } from '#core/container/injected-component.tsx';
import { Flex, FlexCol } from '#ui/layout/box.tsx';
import { getPressableProps } from '#ui/layout/press.ts';
import { Text } from '#ui/text/text.tsx';
import { OverlayPresenter } from '../overlays/overlay-presenter.tsx';
import type { OverlayService } from '../overlays/overlay-service.ts';
import { $OverlayService } from '../service-ids.ts';
import { LoggedOutAreaModel } from './logged-out-area-model.ts';

/** Draws everything above the landing pages. Their `<iframe>` is part of the HTML page. */
export const LoggedOutArea = createInjectedComponent(
  { name: 'LoggedOutArea', model: LoggedOutAreaModel, inject: { overlays: $OverlayService } },
  function LoggedOutArea({ model, overlays }) {
    return (
      <FlexCol size="full" position="relative" justifyContent="flex-end">
        {model.serverName && (
          <Flex
            width="full"
            justifyContent="center"
            py="small"
            bg="accent"
            pointerEvents="all"
            {...getPressableProps({ pointerCallback: () => showServerSwitch(overlays) })}
          >
            <Text>Verbunden mit {model.serverName}</Text>
          </Flex>
        )}
        <div style={{ pointerEvents: 'auto' }}>
          <OverlayPresenter />
        </div>
      </FlexCol>
    );
  },
);

async function showServerSwitch(overlays: OverlayService) {
  const { ServerSwitchModal } = await import('./server-switch-modal.tsx');
  overlays.showOverlay({ view: createElement(ServerSwitchModal) });
}
