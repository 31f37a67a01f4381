import { type PointerEvent, type ReactNode, type SyntheticEvent, useCallback, useEffect, useState } from 'react';
import type { SmileyFragment } from '#connection/operations/fragments/messenger.generated.ts';
import { createInjectedComponent, declareProps } from '#core/container/injected-component.tsx';
import { LoadService } from '#core/modules/load-service.tsx';
import { keepFocus } from '#ui/input/keep-focus.ts';
import type { RichTextEditorHandle } from '#ui/input/rich-text-editor-handle.ts';
import { FlexCol } from '#ui/layout/box.tsx';
import { FullscreenLayer } from '#ui/layout/layers.tsx';
import { useEscape } from '#ui/overlays/escape-key.ts';
import { $SmileyboxService } from '#ui/service-ids.ts';
import { useContentClass } from '#ui/theme/theme-scope.tsx';
import { DelayedMount } from './delayed-mount.tsx';
import { readSmileyPicture } from './read-smiley-picture.ts';
import './smiley-box-content.css';
import { SmileyBoxContentModel } from './smiley-box-content-model.ts';
import { smileyBoxTransition } from './smiley-box-transition.ts';
import { Smileybox } from './smileybox.tsx';

interface SmileyBoxContentProps {
  editorRef: RichTextEditorHandle;
  /** Puts the box where a phone's keyboard stands, instead of below the input. */
  useModal: boolean;
}

/** The smiley box of one input. */
export const SmileyBoxContent = createInjectedComponent(
  { name: 'SmileyBoxContent', model: SmileyBoxContentModel, props: declareProps<SmileyBoxContentProps>() },
  function SmileyBoxContent({ model, editorRef, useModal }) {
    const { isOpen, height } = model;
    const isAtHand = useLingering(model.isAtHand);
    const contentClass = useContentClass('contentBg');
    const insertSmiley = useCallback(
      ({ image, textRepresentation }: SmileyFragment) => {
        const picture = readSmileyPicture(image);
        if (picture?.kind === 'Smiley') editorRef.insertSmiley(textRepresentation, picture.data);
      },
      [editorRef],
    );
    if (useModal ? !isAtHand : !isOpen) return null;

    const panel = (
      <div
        className={`Mur-FlexCol pointerEvents-all width-full bg-contentBg ${contentClass}`}
        style={{ height }}
        {...keepFocus}
        {...ownPresses}
      >
        {isOpen && <EscapeKey onPress={model.close} />}
        <DelayedMount immediate={isOpen}>
          <LoadService service={$SmileyboxService}>{() => <Smileybox onSmileyClick={insertSmiley} />}</LoadService>
        </DelayedMount>
      </div>
    );
    if (!useModal) return panel;

    // While the keyboard is open, the box waits below its place, ready to be lifted.
    return (
      <FullscreenLayer pointerEvents="none">
        <KeyboardPlace className="backdrop" isShown={model.isPlaceCovered}>
          <FlexCol height={height} bg="contentBg" />
        </KeyboardPlace>
        <KeyboardPlace isShown={isOpen}>{panel}</KeyboardPlace>
      </FullscreenLayer>
    );
  },
);

const stop = (event: SyntheticEvent) => event.stopPropagation();

/** Nothing around the box hears of them, and the box itself only of the main button. */
const ownPresses = {
  onPointerDown: stop,
  onClick: stop,
  onPointerDownCapture: (event: PointerEvent) => {
    if (event.button !== 0) event.stopPropagation();
  },
};

function EscapeKey({ onPress }: { onPress: () => void }) {
  useEscape(onPress);
  return null;
}

interface KeyboardPlaceProps {
  className?: string;
  isShown: boolean;
  children: ReactNode;
}

function KeyboardPlace({ className = 'sheet', isShown, children }: KeyboardPlaceProps) {
  return (
    <div
      className={`KeyboardPlace ${className}${isShown ? ' shown' : ''}`}
      style={{ transition: `all ${smileyBoxTransition(isShown)}` }}
    >
      {children}
    </div>
  );
}

const leavingTime = 300;

/** Stays true until something has left with its animation. */
function useLingering(isThere: boolean): boolean {
  const [isLeaving, setLeaving] = useState(false);
  useEffect(() => {
    if (isThere) return setLeaving(true);
    const timer = setTimeout(() => setLeaving(false), leavingTime);
    return () => clearTimeout(timer);
  }, [isThere]);
  return isThere || isLeaving;
}
