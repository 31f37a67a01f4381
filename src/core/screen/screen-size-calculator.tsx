import type { ReactNode } from 'react';
import { createInjectedComponent, declareProps } from '#core/container/injected-component.tsx';
import { Disposable } from '#core/foundation/disposable.ts';
import type { ScreenHeight, ScreenWidth } from '#core/modules/view-config.ts';
import { isCoarsePointer } from '../native/pointer.ts';
import { $ScreenService } from '../service-ids.ts';
import { screenHeightRanges, screenWidthRanges, toMediaQuery } from './screen-classes.ts';
import type { ScreenService } from './screen-service.ts';

/**
 * Updates the screen service when the size class of the window changes. For sizes between two classes, the last class
 * is kept.
 */
class ScreenSizeCalculatorModel {
  static readonly inject = [$ScreenService] as const;

  readonly dispose = Disposable.fn();

  constructor(screen: ScreenService) {
    // The event is only sent when the device is turned. Desktops are skipped, because they always report "landscape".
    if (isCoarsePointer()) screen.setOrientation(window.screen.orientation?.type ?? 'portrait');
    for (const [width, range] of Object.entries(screenWidthRanges)) {
      this.whenMatching(toMediaQuery('width', range), () => screen.setScreenWidth(width as ScreenWidth));
    }
    for (const [height, range] of Object.entries(screenHeightRanges)) {
      this.whenMatching(toMediaQuery('height', range), () => screen.setScreenHeight(height as ScreenHeight));
    }
  }

  private whenMatching(condition: string, setClass: () => void): void {
    const query = matchMedia(condition);
    const update = () => {
      if (query.matches) setClass();
    };
    update();
    query.addEventListener('change', update);
    this.dispose.track(() => query.removeEventListener('change', update));
  }
}

export const ScreenSizeCalculator = createInjectedComponent(
  {
    name: 'ScreenSizeCalculator',
    model: ScreenSizeCalculatorModel,
    props: declareProps<{ children?: ReactNode }>(),
  },
  function ScreenSizeCalculator({ children }) {
    return children;
  },
);
