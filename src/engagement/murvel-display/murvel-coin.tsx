/*
 * Draws the coin picture. Without isStill it comes from the shared animation service, so all such
 * coins show the same icon at the same time.
 */
import { createInjectedComponent, declareProps } from '#core/container/injected-component.tsx';
import { coinIcons } from './coin-icon.ts';
import { $MurvelDisplayAnimationService } from './service-ids.ts';

export const MurvelCoin = createInjectedComponent(
  {
    name: 'MurvelCoin',
    inject: { animation: $MurvelDisplayAnimationService },
    props: declareProps<{ isStill?: boolean | undefined }>(),
  },
  function MurvelCoin({ animation, isStill }) {
    // A still coin never reads currentIcon and so doesn't depend on the animation.
    const { picture, width, height } = isStill ? coinIcons.default : animation.currentIcon;
    return (
      <span className="MurvelCoin">
        <img src={picture} alt="Murvel" width={width} height={height} />
      </span>
    );
  },
);
