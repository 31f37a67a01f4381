import { createInjectedComponent } from '#core/container/injected-component.tsx';
import { $MurvelDisplayAnimationService } from '../service-ids.ts';

export const MurvelCoin = createInjectedComponent(
  { name: 'MurvelCoin', inject: { animation: $MurvelDisplayAnimationService } },
  function MurvelCoin({ animation: { currentIcon } }) {
    const { picture, width, height, translateX = 0, translateY = 0 } = currentIcon;
    return (
      <span className="MurvelCoin">
        <img
          src={picture}
          alt="Murvel"
          width={width}
          height={height}
          style={{ left: 8 + translateX, bottom: translateY }}
        />
      </span>
    );
  },
);
