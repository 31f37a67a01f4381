import { type AriaAttributes, type KeyboardEvent, type PointerEvent, useRef } from 'react';

interface SliderHandleProps extends AriaAttributes {
  value: number;
  /** The value's position on the track, in px. */
  position: number;
  /** Distance between the position and the handle's left edge, in px. */
  offset: number;
  onMove: (position: number) => void;
  onKeyDown: (event: KeyboardEvent) => void;
}

/** A handle that follows the pointer from the point where it was grabbed, also outside the slider. */
export function SliderHandle({ value, position, offset, onMove, onKeyDown, ...aria }: SliderHandleProps) {
  const grip = useRef<number>(undefined);

  const take = (event: PointerEvent<HTMLElement>) => {
    event.stopPropagation();
    event.currentTarget.setPointerCapture(event.pointerId);
    grip.current = event.pageX - position;
  };
  const follow = (event: PointerEvent) => {
    if (grip.current !== undefined) onMove(event.pageX - grip.current);
  };
  const release = () => {
    grip.current = undefined;
  };

  return (
    <div
      {...aria}
      role="slider"
      aria-valuenow={value}
      tabIndex={0}
      className="Mur-handle Mur-FingerSized"
      style={{ left: position + offset }}
      onPointerDown={take}
      onPointerMove={follow}
      onLostPointerCapture={release}
      onKeyDown={onKeyDown}
    />
  );
}
