import {
  type PointerEvent,
  type ReactNode,
  type SyntheticEvent,
  startTransition,
  useCallback,
  useEffect,
  useRef,
  useState,
} from 'react';
import type { SmileyFragment } from '#connection/operations/fragments/messenger.generated.ts';
import { createInjectedComponent, declareProps } from '#core/container/injected-component.tsx';
import { ErrorBoundary } from '#core/failures/error-boundary.tsx';
import { LoadService } from '#core/modules/load-service.tsx';
import { FailureNotice } from '#ui/feedback/failure-notice.tsx';
import { keepFocus } from '#ui/input/keep-focus.ts';
import type { RichTextEditorHandle } from '#ui/input/rich-text-editor-handle.ts';
import { ArrivalCover } from '#ui/layout/arrival-cover.tsx';
import { $SmileyboxService } from '#ui/service-ids.ts';
import { useContentClass } from '#ui/theme/theme-scope.tsx';
import { KeyboardPlace } from './keyboard-place.tsx';
import { readSmileyPicture } from './read-smiley-picture.ts';
import { SmileyBoxContentModel } from './smiley-box-content-model.ts';
import { SmileyBoxKeys } from './smiley-box-keys.tsx';
import { Smileybox } from './smileybox.tsx';

interface SmileyBoxContentProps {
  editorRef: RichTextEditorHandle;
  /** Whether this input currently shows the box. Only one input on the page does. */
  isOwner: boolean;
  /** Shows the box in place of a phone's keyboard instead of below the input. */
  useModal: boolean;
}

const stop = (event: SyntheticEvent) => event.stopPropagation();

/** Keeps presses inside the box from reaching the elements around it. The box itself only reacts to the main button. */
const ownPresses = {
  ...keepFocus,
  onPointerDown: stop,
  onClick: stop,
  onPointerDownCapture: (event: PointerEvent) => {
    if (event.button !== 0) event.stopPropagation();
  },
};

/** The smiley box that belongs to one input. */
export const SmileyBoxContent = createInjectedComponent(
  { name: 'SmileyBoxContent', model: SmileyBoxContentModel, props: declareProps<SmileyBoxContentProps>() },
  function SmileyBoxContent({ model, editorRef, useModal }) {
    const { height, isOpen, isMounted, isCovered } = model;
    const contentClass = useContentClass('contentBg');
    const box = useRef<HTMLDivElement>(null);
    const insertSmiley = useCallback(
      ({ image, textRepresentation }: SmileyFragment) => {
        const picture = readSmileyPicture(image);
        if (picture?.kind === 'Smiley') editorRef.insertSmiley(textRepresentation, picture.data);
      },
      [editorRef],
    );
    useEffect(() => {
      if (!isOpen) return;
      // With a mouse, the box stays open when its input loses the focus. It would also cover a profile opened above.
      const observer = new MutationObserver(() => editorRef.isReachable || model.leave());
      observer.observe(document.body, { subtree: true, attributeFilter: ['inert'] });
      return () => observer.disconnect();
    }, [isOpen, editorRef, model]);
    const panel = (
      <div
        ref={box}
        className={`Mur-FlexCol position-relative pointerEvents-all width-full bg-contentBg ${contentClass}`}
        style={{ height }}
        {...ownPresses}
      >
        {isOpen && <SmileyBoxKeys box={box} editor={editorRef} onEscape={model.close} />}
        <DelayedMount immediate={isOpen}>
          <ErrorBoundary name="Smiley box" fallback={retry => <FailureNotice onRetry={retry} />}>
            <LoadService service={$SmileyboxService}>{() => <Smileybox onSmileyClick={insertSmiley} />}</LoadService>
          </ErrorBoundary>
        </DelayedMount>
        {isOpen && <ArrivalCover />}
      </div>
    );
    return useModal ? (
      <KeyboardPlace {...{ height, isOpen, isMounted, isCovered }}>{panel}</KeyboardPlace>
    ) : (
      isOpen && panel
    );
  },
);

interface DelayedMountProps {
  /** Mounts the children as soon as the browser is idle instead of after half a second. */
  immediate: boolean;
  children: ReactNode;
}

/** Mounts its children a moment later and with low priority, so that they don't delay anything the member is doing. */
function DelayedMount({ immediate, children }: DelayedMountProps) {
  const [isMounted, setMounted] = useState(false);
  useEffect(() => {
    const timer = setTimeout(() => startTransition(() => setMounted(true)), immediate ? 0 : 500);
    return () => clearTimeout(timer);
  }, [immediate]);
  return isMounted && children;
}
