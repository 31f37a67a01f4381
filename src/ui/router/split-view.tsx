import { createContext, type ReactNode, use, useLayoutEffect, useRef } from 'react';
import { opensKeyboard } from '#core/native/text-input.ts';
import { Flex } from '#ui/layout/box.tsx';
import { PortalHost } from '#ui/layout/portal.tsx';
import type { ShadowPreset } from '#ui/theme/shadows.ts';

const SplitViewContext = createContext(false);

export const useIsInSplitView = () => use(SplitViewContext);

interface SplitViewProps {
  rootViewWidth: number;
  sideViewMinWidth: number;
  /** Maximum width of both areas together. */
  totalMaxWidth?: number;
  /** Shown in the side area while no screen is open there. */
  placeholder?: ReactNode;
  zIndex?: number;
  shadow?: ShadowPreset;
  /** Called when the side area starts or stops showing screens. */
  onSplitViewStateChange?: (hasSideScreens: boolean) => void;
  /** The view. Its router shows the deeper screens in the side area. */
  children: ReactNode;
}

/** Shows the first screen of a view in one column and the deeper ones next to it. */
export function SplitView({ children, onSplitViewStateChange, ...layout }: SplitViewProps) {
  return (
    <SplitViewContext value={true}>
      <PortalHost defaultChildren={children} onPortalStateChange={onSplitViewStateChange}>
        {content => <SplitViewColumns {...layout} rootView={content.children} sideView={content.portedComponent} />}
      </PortalHost>
    </SplitViewContext>
  );
}

interface SplitViewColumnsProps extends Omit<SplitViewProps, 'children' | 'onSplitViewStateChange'> {
  rootView: ReactNode;
  sideView: ReactNode;
}

function SplitViewColumns(props: SplitViewColumnsProps) {
  const { rootView, sideView, placeholder, rootViewWidth, sideViewMinWidth, totalMaxWidth, zIndex, shadow } = props;
  const rootColumn = useFocusReturn(!!sideView);
  const sideContent = sideView ?? placeholder;

  return (
    <Flex
      className="Mur-SplitView"
      flex={1}
      minWidth={sideContent ? rootViewWidth + sideViewMinWidth : rootViewWidth}
      maxWidth={sideContent ? totalMaxWidth : rootViewWidth}
      zIndex={zIndex}
      shadow={shadow}
    >
      <Flex innerRef={rootColumn} minWidth={rootViewWidth} maxWidth={rootViewWidth} zIndex={zIndex} shadow={shadow}>
        {rootView}
      </Flex>
      {sideContent && (
        <Flex flex={1} position="relative" overflow="hidden">
          {sideContent}
        </Flex>
      )}
    </Flex>
  );
}

/**
 * Returns the focus to its last position in the root column when the last screen in the side area closes, or to the
 * column's screen if the focused element is gone, such as the row of a conversation that was just deleted.
 */
function useFocusReturn(hasSideScreens: boolean) {
  const column = useRef<HTMLDivElement>(null);
  const lastFocused = useRef<HTMLElement>(null);

  useLayoutEffect(() => {
    const remember = ({ target }: FocusEvent) => {
      lastFocused.current = target as HTMLElement;
    };
    const element = column.current;
    element?.addEventListener('focusin', remember);
    return () => element?.removeEventListener('focusin', remember);
  }, []);

  useLayoutEffect(() => {
    const element = column.current;
    if (!hasSideScreens || !element) return;
    return () => {
      if (document.activeElement !== document.body) return;
      const last = lastFocused.current;
      const screen = element.querySelector<HTMLElement>('section:not([inert])');
      (last?.isConnected && !opensKeyboard(last) ? last : screen)?.focus({ preventScroll: true });
    };
  }, [hasSideScreens]);

  return column;
}
