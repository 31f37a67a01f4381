import { Fragment } from 'react';
import { createInjectedComponent } from '#core/container/injected-component.tsx';
import { defineTexts } from '#core/i18n/define-texts.ts';
import { $I18n } from '#core/service-ids.ts';
import { Flex } from '#ui/layout/box.tsx';
import { LineDivider } from '#ui/layout/line-divider.tsx';
import { getPressableProps } from '#ui/layout/press.ts';
import { ModalDialog } from '#ui/overlays/modal.tsx';
import { Text } from '#ui/text/text.tsx';
import { getEndpointLabel } from './endpoint-label.ts';
import { ServerSwitchModel } from './server-switch-model.ts';

const texts = defineTexts({
  headline: { id: 'landingpage.server-switch-modal.headline', de: 'Choose Server', en: 'Choose Server' },
  button: { id: 'landingpage.server-switch-modal.button', de: 'Okay', en: 'Okay' },
});

export const ServerSwitchModal = createInjectedComponent(
  { name: 'ServerSwitchModal', model: ServerSwitchModel, inject: { i18n: $I18n } },
  function ServerSwitchModal({ model, i18n }) {
    return (
      <ModalDialog
        headline={i18n.format(texts.headline)}
        primaryButton={{ text: i18n.format(texts.button), width: 195, onClick: model.hideModal }}
        cancelModal={model.hideModal}
      >
        {model.endpoints.map((endpoint, index) => (
          <Fragment key={endpoint.id}>
            {index > 0 && <LineDivider />}
            <Flex py="minor" {...getPressableProps({ pointerCallback: () => model.setEndpoint(endpoint) })}>
              <Text>{i18n.format(getEndpointLabel(endpoint.id))}</Text>
            </Flex>
          </Fragment>
        ))}
        <Flex height={16} onPress={model.handleHiddenDevClick} />
      </ModalDialog>
    );
  },
);
