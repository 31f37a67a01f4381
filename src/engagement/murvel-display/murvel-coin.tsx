import { createInjectedComponent } from '#core/container/injected-component.tsx';
import { $MurvelDisplayAnimationService } from '../service-ids.ts';

export const MurvelCoin = createInjectedComponent(
  { name: 'MurvelCoin', inject: { animation: $MurvelDisplayAnimationService } },
  function MurvelCoin({ animation: { currentIcon } }) {
    const { picture, width, height } = currentIcon;
    return (
      <span className="MurvelCoin" style={{ width }}>
        <img src={picture} alt="Murvel" width={width} height={height} />
      </span>
    );
  },
);
