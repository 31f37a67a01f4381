import { type ReactNode, use } from 'react';
import { useService } from '#core/container/container-context.ts';
import { namedObserver } from '#core/container/named-observer.ts';
import { $I18n } from '#core/service-ids.ts';
import { FlexCol } from '#ui/layout/box.tsx';
import { Spacer } from '#ui/layout/spacer.tsx';
import { DimmedOverlayFrame } from '#ui/overlays/dimmed-overlay-frame.tsx';
import { ModalCard } from '#ui/overlays/modal-card.tsx';
import { HeadlineIdContext } from '#ui/overlays/use-dialog.ts';
import errorPicture from '#ui/pictures/error.svg';
import { Text } from '#ui/text/text.tsx';
import { sessionErrorTexts } from './session-error-texts.ts';

interface ErrorScreenWrapperProps {
  readonly headline: ReactNode;
  readonly logout: () => void;
  readonly children: ReactNode;
}

/** The card for all errors that prevent a session. */
export const ErrorScreenWrapper = namedObserver<ErrorScreenWrapperProps>(
  'ErrorScreenWrapper',
  ({ headline, logout, children }) => {
    const i18n = useService($I18n);
    return (
      <DimmedOverlayFrame>
        <FlexCol maxWidth="500px">
          <ModalCard primaryButton={{ text: i18n.format(sessionErrorTexts.logout), width: 200, onClick: logout }}>
            <Spacer size="large" />
            <img src={errorPicture} width={36} height={32} alt="" />
            <Spacer size="base" />
            <Headline>{headline}</Headline>
            <Spacer size="large" />
            {children}
            <Spacer size="xlarge" />
          </ModalCard>
        </FlexCol>
      </DimmedOverlayFrame>
    );
  },
);

function Headline({ children }: { readonly children: ReactNode }) {
  return (
    <Text id={use(HeadlineIdContext)} type="title" bold heading={1}>
      {children}
    </Text>
  );
}
