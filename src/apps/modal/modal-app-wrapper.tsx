import type { CSSProperties, ReactNode } from 'react';
import { FlexCol } from '#ui/layout/box.tsx';
import { useNativeOverlayBottomInset } from '#ui/layout/native-overlay-context.ts';
import { usePressBeside } from '#ui/overlays/press-beside.ts';
import { useDialogBox } from '#ui/overlays/use-dialog.ts';
import type { AppInstance } from '../bridge/app-instance.ts';
import { userContentLineHeight } from '../frame/user-content-line-height.ts';

interface ModalAppWrapperProps {
  app: AppInstance;
  /** In a narrow window the app fills it. */
  stacked: boolean;
  onClose: () => void;
  children: ReactNode;
}

/** The window of an app, as large as the app asks for and the room allows. A press beside it closes it. */
export function ModalAppWrapper({ app, stacked, onClose, children }: ModalAppWrapperProps) {
  const { dialogProps } = useDialogBox();
  const bottomInset = useNativeOverlayBottomInset();
  const { displayWidth, isUserApp } = app;
  const displayHeight = app.displayHeight && app.displayHeight + (isUserApp ? userContentLineHeight : 0);
  // 90 % of the room that a dialog has
  const size: CSSProperties = stacked
    ? { width: '100%', height: '100%' }
    : { width: displayWidth || '100%', height: displayHeight || '100%', maxWidth: '83%', maxHeight: '77%' };
  return (
    <FlexCol
      size="full"
      placeItems="center"
      pb={bottomInset}
      bg={stacked ? 'contentBg' : undefined}
      {...usePressBeside(onClose)}
    >
      <FlexCol
        {...dialogProps}
        ariaLabelledBy={undefined}
        ariaLabel={app.title}
        onKeyDown={undefined} // a focus that is kept here would never get into the app's page
        style={{ ...dialogProps.style, ...size }}
        bg="contentBg"
        overflow="hidden"
        {...(!stacked && { borderRadius: 'base', shadow: 'Shadow4' })}
      >
        {children}
      </FlexCol>
    </FlexCol>
  );
}
