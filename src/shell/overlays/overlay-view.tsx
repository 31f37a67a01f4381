import { type ReactNode, type RefObject, use, useEffect, useRef, useState } from 'react';
import { createInjectedComponent, declareProps } from '#core/container/injected-component.tsx';
import { $KeyboardService, $ScreenService } from '#core/service-ids.ts';
import { ArrivalCover } from '#ui/layout/arrival-cover.tsx';
import { FlexCol } from '#ui/layout/box.tsx';
import { useEscape } from '#ui/overlays/escape-key.ts';
import { titleBarHeight } from '#ui/router/title-bar.tsx';
import { ZIndexLayer } from '#ui/theme/tokens.ts';
import { BehindOthersContext } from '../native/native-background.ts';
import { LayerHeightContext } from './layer-heights.ts';
import './overlay-view.css';
import { useLayerFocus } from './use-layer-focus.ts';
import { useOverlayMotion, useSwipeDown } from './use-overlay-motion.ts';

interface OverlayViewProps {
  hide: boolean;
  /** Whether no other open overlay lies above this one. */
  isTopOverlay: boolean;
  isSystemApp: boolean;
  onSwipeDown: () => void;
  /** Called when the overlay has left the screen. */
  onHidden: () => void;
  children: ReactNode;
}

/** Apps handle swipes themselves, so their overlay can only be dragged by a strip next to the title. */
const grabStrip = {
  position: 'absolute',
  left: 48,
  top: 0,
  width: 150,
  height: titleBarHeight,
  zIndex: ZIndexLayer.TITLE_BAR,
} as const;

/** The frame of a view that is shown as an overlay. */
export const OverlayView = createInjectedComponent(
  {
    name: 'OverlayView',
    inject: { screen: $ScreenService, keyboard: $KeyboardService },
    props: declareProps<OverlayViewProps>(),
  },
  function OverlayView({ screen, keyboard, ...props }) {
    const { hide, isSystemApp, onSwipeDown, onHidden } = props;
    const { isStackedLayout } = screen;
    const layer = useRef<HTMLDivElement>(null);
    const motion = useOverlayMotion(layer, { hide, isStackedLayout, onHidden });
    const grip = useSwipeDown(motion, {
      isEnabled: isStackedLayout,
      startsAnywhere: isSystemApp,
      onSwipedOut: () => {
        onSwipeDown();
        onHidden();
      },
    });
    const isReachable = props.isTopOverlay && !hide;
    const layerGrip = isSystemApp ? undefined : grip;
    useLayerFocus(layer, keyboard, hide);
    useEscape(onSwipeDown, { isInAddress: true, isOpen: !hide, holdsText: useTypedText(layer) });

    return (
      <FlexCol
        position="absolute"
        inset="none"
        zIndex={use(LayerHeightContext)}
        className={`Mur-ViewLayer${isReachable && !isStackedLayout ? ' scrim' : ''}`}
      >
        {/* biome-ignore lint/a11y/useSemanticElements: no fieldset, but without a role its whole content would be read */}
        <div
          ref={layer}
          className="Mur-FlexCol flex-1 position-relative minHeight-0"
          role="group"
          tabIndex={-1}
          inert={!isReachable}
          {...layerGrip}
          style={{ ...layerGrip?.style, outline: 'none' }}
        >
          <BehindOthersContext value={!isReachable}>{props.children}</BehindOthersContext>
          {isSystemApp && isStackedLayout && <div {...grip} style={{ ...grip.style, ...grabStrip }} />}
        </div>
        <ArrivalCover />
      </FlexCol>
    );
  },
);

/** Returns a function that checks whether the element contains text that the member has typed. */
function useTypedText(element: RefObject<HTMLElement | null>): () => boolean {
  const [fields] = useState(() => new Set<EventTarget>());
  useEffect(() => {
    const layer = element.current;
    // Uses `beforeinput`, because text editors prevent the later `input` event.
    const remember = ({ target }: Event) => target && fields.add(target);
    layer?.addEventListener('beforeinput', remember);
    return () => layer?.removeEventListener('beforeinput', remember);
  }, [element, fields]);
  return () => [...fields].some(field => element.current?.contains(field as Node) && readText(field) !== '');
}

const readText = (field: EventTarget) =>
  (field instanceof HTMLInputElement || field instanceof HTMLTextAreaElement
    ? field.value
    : ((field as Node).textContent ?? '')
  ).trim();
