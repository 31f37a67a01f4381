import { createContext, type ReactNode, use } from 'react';
import { createPortal } from 'react-dom';
import { useTheme } from '#ui/theme/theme-scope.tsx';
import { useThemeVariablesClass } from '#ui/theme/theme-variables.ts';
import { ZIndexLayer } from '#ui/theme/tokens.ts';
import { Flex } from './box.tsx';
import type { PressHandler } from './press.ts';

/**
 * How many layers surround this one. It is added to the z-index: if two nested layers appear together, React inserts
 * the inner one first, and it would be covered by the outer one.
 */
const LayerDepthContext = createContext(0);

interface FullscreenLayerProps {
  zIndex?: number;
  pointerEvents?: 'all' | 'none';
  children: ReactNode;
}

/** Renders its children over the whole page, where no other element can clip them. */
export function FullscreenLayer({
  zIndex = ZIndexLayer.ABOVE_MODAL,
  pointerEvents = 'all',
  children,
}: FullscreenLayerProps) {
  const variablesClass = useThemeVariablesClass(useTheme());
  const depth = use(LayerDepthContext);
  return createPortal(
    <div className={variablesClass} style={{ position: 'fixed', inset: 0, pointerEvents, zIndex: zIndex + depth }}>
      <LayerDepthContext value={depth + 1}>{children}</LayerDepthContext>
    </div>,
    document.body,
  );
}

interface ModalBackdropProps {
  onPress?: PressHandler;
  backgroundStyle?: 'opaque' | 'transparent';
  closeCallbackType?: 'onPress' | 'onPointerDown' | 'onPointerUp';
  zIndex?: number;
  children?: ReactNode;
}

/** Covers the page behind a dialog, a menu or a list of options. */
export function ModalBackdrop({
  onPress,
  backgroundStyle = 'opaque',
  closeCallbackType = 'onPress',
  zIndex,
  children,
}: ModalBackdropProps) {
  return (
    <FullscreenLayer zIndex={zIndex}>
      <Flex
        position="absolute"
        size="full"
        bg={backgroundStyle === 'opaque' ? 'backgroundScrim' : 'transparent'}
        {...{ [closeCallbackType]: onPress }}
      >
        {children}
      </Flex>
    </FullscreenLayer>
  );
}
