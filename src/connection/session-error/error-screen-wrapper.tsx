import type { ReactNode } from 'react';
import { useService } from '#core/container/container-context.ts';
import { namedObserver } from '#core/container/named-observer.ts';
import { $I18n } from '#core/service-ids.ts';
import { FlexCol } from '#ui/layout/box.tsx';
import { Spacer } from '#ui/layout/spacer.tsx';
import { DimmedOverlayFrame } from '#ui/overlays/dimmed-overlay-frame.tsx';
import { ModalCard } from '#ui/overlays/modal-card.tsx';
import errorPicture from '#ui/pictures/error.svg';
import { sessionErrorTexts } from './session-error-texts.ts';

interface ErrorScreenWrapperProps {
  readonly logout: () => void;
  readonly children: ReactNode;
}

/** The card for all errors that prevent a session. */
export const ErrorScreenWrapper = namedObserver<ErrorScreenWrapperProps>(
  'ErrorScreenWrapper',
  ({ logout, children }) => {
    const i18n = useService($I18n);
    return (
      <DimmedOverlayFrame>
        <FlexCol maxWidth="500px">
          <ModalCard primaryButton={{ text: i18n.format(sessionErrorTexts.logout), width: 200, onClick: logout }}>
            <Spacer size="large" />
            <img src={errorPicture} width={36} height={32} alt="" />
            <Spacer size="base" />
            {children}
            <Spacer size="xlarge" />
          </ModalCard>
        </FlexCol>
      </DimmedOverlayFrame>
    );
  },
);
