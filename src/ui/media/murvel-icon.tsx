import coin from '#ui/pictures/murvel/coin.svg';
import { Image } from './image.tsx';

/** The symbol of the currency, shown after an amount. */
export function MurvelIcon({ optimizeForOspra }: { optimizeForOspra?: boolean }) {
  const [width, height] = optimizeForOspra ? [12, 10] : [17, 13];
  return <Image src={coin} alt="Murvel" width={width} height={height} />;
}
