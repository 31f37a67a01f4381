import { Image } from './image.tsx';

interface TintedIconImageProps {
  iconUrl: string;
  active?: boolean;
  hovered?: boolean;
}

/** An icon that is loaded as a picture, tinted in the greys of the navigation. */
export function TintedIconImage({ iconUrl, active, hovered }: TintedIconImageProps) {
  const brightness = active ? 1 : hovered ? 0.8 : 0.5;
  return <Image src={iconUrl} size={24} style={{ filter: `brightness(0) invert(${brightness})` }} />;
}
