import { type CSSProperties, useCallback, useLayoutEffect, useRef } from 'react';
import { namedObserver } from '#core/container/named-observer.ts';
import { isFocusedByKey, opensKeyboard } from '#core/native/text-input.ts';
import { SplitView } from '#ui/router/split-view.tsx';
import { ZIndexLayer } from '#ui/theme/tokens.ts';
import { BehindOthersContext } from '../native/native-background.ts';
import type { LayoutSlot } from './layout.ts';
import type { LayoutViewModel } from './layout-view-model.ts';
import { ViewErrorBoundary } from './view-error-boundary.tsx';
import type { VisibleView } from './visible-view.ts';

const SIDE_WIDTH = 360;
const SPLIT_SIDE_MIN_WIDTH = 440;
const SPLIT_MAX_WIDTH = 1100;

const frameStyle: CSSProperties = {
  position: 'relative',
  minHeight: 0,
  maxWidth: '100%',
  outline: 'none',
  boxShadow: 'var(--shadows-Shadow4)',
};

const slotStyles: Readonly<Record<LayoutSlot, CSSProperties>> = {
  Side: { width: SIDE_WIDTH },
  Main: { flex: 1 },
};

const hiddenStyle: CSSProperties = {
  position: 'absolute',
  inset: 0,
  zIndex: 0,
  opacity: 0,
  visibility: 'hidden',
  pointerEvents: 'none',
};

interface ViewFrameProps {
  model: LayoutViewModel;
  view: VisibleView;
  slot: LayoutSlot;
  isActive: boolean;
}

/** Shows a view in its slot. Views in the background stay mounted, but are invisible and can't be focused. */
export const ViewFrame = namedObserver('ViewFrame', ({ model, view, slot, isActive }: ViewFrameProps) => {
  const { viewConfig, id, renderedView } = view;
  const { isStackedLayout, isMediumSize } = model.screen;
  const isSplittable = viewConfig.useSplitView && !isStackedLayout;
  const isBehindOthers = !isActive || model.views.isCovered;
  const frame = useViewFocus(isActive);
  const reportSplit = useCallback((isSplit: boolean) => model.updateSplitViewStatus(id, isSplit), [model, id]);
  const content = (
    <ViewErrorBoundary name={id} content={view}>
      {renderedView.mainView}
    </ViewErrorBoundary>
  );

  return (
    <div
      ref={frame}
      className="Mur-FlexCol"
      data-test-id={`view-${id}`}
      inert={!isActive}
      style={{
        ...frameStyle,
        ...slotStyles[slot],
        ...(isActive ? { zIndex: 1, ...getOverrideStyles(model, view) } : hiddenStyle),
        ...(isSplittable && getSplitStyle(model)),
      }}
    >
      <BehindOthersContext value={isBehindOthers}>
        {isSplittable ? (
          <SplitView
            rootViewWidth={SIDE_WIDTH}
            sideViewMinWidth={SPLIT_SIDE_MIN_WIDTH}
            totalMaxWidth={isMediumSize ? undefined : SPLIT_MAX_WIDTH}
            shadow="Shadow4"
            zIndex={ZIndexLayer.OVER_TITLE_BAR}
            placeholder={viewConfig.splitViewPlaceholder}
            onSplitViewStateChange={reportSplit}
          >
            {content}
          </SplitView>
        ) : (
          content
        )}
      </BehindOthersContext>
    </div>
  );
});

function getOverrideStyles({ screen }: LayoutViewModel, { viewConfig, state }: VisibleView): CSSProperties | undefined {
  return viewConfig.getOverrideStyles?.({
    viewState: state,
    width: screen.screenWidth,
    height: screen.screenHeight,
  });
}

/** The width depends on whether the second column is open. */
const getSplitStyle = ({ isSplitView, shouldHideMainView }: LayoutViewModel): CSSProperties => ({
  flex: isSplitView ? 1 : undefined,
  width: isSplitView ? '100%' : undefined,
  maxWidth: shouldHideMainView ? undefined : SPLIT_MAX_WIDTH,
});

/**
 * Moves the focus into a view that is opened by keyboard, and returns it to the same button when the view closes, or to
 * another view if the button is gone.
 */
function useViewFocus(isActive: boolean) {
  const frame = useRef<HTMLDivElement>(null);
  useLayoutEffect(() => {
    const { activeElement: opener } = document;
    const element = frame.current;
    if (!isActive || !element || !(opener instanceof HTMLElement)) return;
    const isOutside = !element.contains(opener) && !opener.closest('[inert]');
    if (isOutside && isFocusedByKey(opener)) focusView(element);
    return () => {
      if (!element.contains(document.activeElement) || opensKeyboard(opener)) return;
      const views = element.parentElement;
      // Runs after this change, because the view that appears instead would take the focus.
      queueMicrotask(() => {
        if (opener !== document.body && opener.isConnected) opener.focus({ preventScroll: true });
        else focusView(views?.querySelector<HTMLElement>(':scope > :not([inert])'));
      });
    };
  }, [isActive]);
  return frame;
}

/** Focuses the top screen of a view. The frame itself holds the focus until its first screen is loaded. */
function focusView(frame: HTMLElement | null | undefined): void {
  if (!frame) return;
  frame.tabIndex = -1;
  frame.role = 'group'; // without a role, its whole content would be read
  const screen = frame.querySelector<HTMLElement>('section[tabindex]:not([inert], [inert] *)');
  (screen ?? frame).focus({ preventScroll: true });
}
