import type { CSSProperties, ReactNode } from 'react';
import { createInjectedComponent, declareProps } from '#core/container/injected-component.tsx';
import { FlexCol } from '#ui/layout/box.tsx';
import { useNativeOverlayBottomInset } from '#ui/layout/native-overlay-context.ts';
import { usePressOutside } from '#ui/overlays/press-outside.ts';
import { useDialogBox } from '#ui/overlays/use-dialog.ts';
import type { AppInstance } from '../bridge/app-instance.ts';
import { userContentLineHeight } from '../frame/user-content-line-height.ts';

interface ModalAppWrapperProps {
  app: AppInstance;
  /** True in the single-column layout, where the app fills the screen. */
  stacked: boolean;
  onClose: () => void;
  children: ReactNode;
}

/** The window around an app, as large as the app requests and the screen allows. Pressing beside it closes it. */
export const ModalAppWrapper = createInjectedComponent(
  { name: 'ModalAppWrapper', props: declareProps<ModalAppWrapperProps>() },
  function ModalAppWrapper({ app, stacked, onClose, children }) {
    const { dialogProps } = useDialogBox();
    const bottomInset = useNativeOverlayBottomInset();
    const { displayWidth, isUserApp } = app;
    const displayHeight = app.displayHeight && app.displayHeight + (isUserApp ? userContentLineHeight : 0);
    // 90 % of the space available for dialogs
    const size: CSSProperties = stacked
      ? { width: '100%', height: '100%' }
      : { width: displayWidth || '100%', height: displayHeight || '100%', maxWidth: '83%', maxHeight: '77%' };
    return (
      <FlexCol
        size="full"
        placeItems="center"
        pb={bottomInset}
        bg={stacked ? 'contentBg' : undefined}
        {...usePressOutside(onClose)}
      >
        <FlexCol
          {...dialogProps}
          ariaLabelledBy={undefined}
          ariaLabel={app.title}
          onKeyDown={undefined} // keeping the focus in the dialog would lock it out of the app's page
          style={{ ...dialogProps.style, ...size }}
          bg="contentBg"
          overflow="hidden"
          {...(!stacked && { borderRadius: 'base', shadow: 'Shadow4' })}
        >
          {children}
        </FlexCol>
      </FlexCol>
    );
  },
);
