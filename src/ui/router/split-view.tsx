import { createContext, type ReactNode, use, useLayoutEffect, useRef } from 'react';
import { Flex } from '#ui/layout/box.tsx';
import { PortalHost } from '#ui/layout/portal.tsx';
import type { ShadowPreset } from '#ui/theme/shadows.ts';

const SplitViewContext = createContext(false);

export const useIsInSplitView = () => use(SplitViewContext);

interface SplitViewProps {
  rootViewWidth: number;
  sideViewMinWidth: number;
  /** Of both areas together. */
  totalMaxWidth?: number;
  /** Fills the side area while no screen does. */
  placeholder?: ReactNode;
  zIndex?: number;
  shadow?: ShadowPreset;
  /** Hears whether the side area shows screens. */
  onSplitViewStateChange?: (hasSideScreens: boolean) => void;
  /** The view; its router moves the deeper screens to the side. */
  children: ReactNode;
}

/** Shows the first screen of a view in a column of its own and the deeper ones beside it. */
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

/** When the last screen beside it closes, the focus goes back to where it was in the root column. */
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
    if (!hasSideScreens && document.activeElement === document.body)
      lastFocused.current?.focus({ preventScroll: true });
  }, [hasSideScreens]);

  return column;
}
