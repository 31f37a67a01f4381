import { createInjectedComponent, declareProps } from '#core/container/injected-component.tsx';
import { PlainTextInput } from '#ui/classic/plain-text-input.tsx';
import { Spacer } from '#ui/layout/spacer.tsx';
import { ModalDialog } from '#ui/overlays/modal.tsx';
import { Text } from '#ui/text/text.tsx';
import { EndpointInputModalModel } from './endpoint-input-modal-model.ts';

export interface EndpointInputModalProps {
  onCancel: () => void;
  onFinish: (url: string) => void;
}

export const EndpointInputModal = createInjectedComponent(
  { name: 'EndpointInputModal', model: EndpointInputModalModel, props: declareProps<EndpointInputModalProps>() },
  function EndpointInputModal({ model }) {
    return (
      <ModalDialog
        headline="Set Local Endpoint"
        primaryButton={{ text: 'Okay', width: 195, onClick: model.finish }}
        cancelModal={model.cancel}
      >
        <Text>GraphQL</Text>
        <PlainTextInput
          value={model.url}
          placeholder="Enter URL"
          autoCapitalize="none"
          styleOverride={{ borderColor: 'rgba(0,0,0,0.11)', backgroundColor: '#fafafa' }}
          onChangeText={url => model.onChange(url)}
        />
        <Spacer size="base" />
      </ModalDialog>
    );
  },
);
