import { type AriaAttributes, type KeyboardEvent, type PointerEvent, useRef } from 'react';

interface SliderHandleProps extends AriaAttributes {
  value: number;
  /** Where the value lies on the way, in px. */
  position: number;
  /** How far beside it the handle is drawn. */
  offset: number;
  onMove: (position: number) => void;
  onKeyDown: (event: KeyboardEvent) => void;
}

/** A knob that follows the pointer from where it was taken, wherever that goes. */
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
