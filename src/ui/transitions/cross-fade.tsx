import type { ReactNode } from 'react';
import { Fade } from './transitions.tsx';

interface CrossFadeProps {
  initial: ReactNode;
  end: ReactNode;
  initialVisible: boolean;
  duration?: number;
  onFinished?: () => void;
  width?: 'full';
}

/** Shows one of two contents in the same place and fades between them. */
export function CrossFade({ initial, end, initialVisible, duration, onFinished, width }: CrossFadeProps) {
  const fade = { duration, className: width === 'full' ? 'width-full' : undefined };
  return (
    <div className="Mur-CrossFade size-full">
      <div className="Mur-Flex placeItems-center position-relative" style={{ zIndex: initialVisible ? 2 : 1 }}>
        <Fade visible={initialVisible} onFinished={onFinished} {...fade}>
          {initial}
        </Fade>
      </div>
      <div className="Mur-Flex placeItems-center position-relative" style={{ zIndex: initialVisible ? 1 : 2 }}>
        <Fade visible={!initialVisible} {...fade}>
          {end}
        </Fade>
      </div>
    </div>
  );
}
