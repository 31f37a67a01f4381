import { type HeroSize, heroSizes } from './hero-sizes.ts';

/**
 * The background picture of a page. The browser chooses the crop for the window's width, the density and the format.
 */
export function HeroPicture({ page }: { page: keyof typeof heroSizes }) {
  const sizes = heroSizes[page];
  const sources = sizes.flatMap(size => ['avif', 'webp'].map(format => ({ ...size, format })));
  const address = ({ drawing, width }: HeroSize, density: 1 | 2, format: string) =>
    `/pictures/${drawing}-${width}@${density}x.${format}`;
  return (
    <picture class="hero">
      {sources.map(({ format, ...size }) => (
        <source
          key={size.width + format}
          type={`image/${format}`}
          media={size.upTo ? `(width <= ${size.upTo}px)` : undefined}
          srcset={`${address(size, 1, format)} 1x, ${address(size, 2, format)} 2x`}
          width={size.width}
          height={size.height}
        />
      ))}
      <img src={address(sizes.at(-1)!, 1, 'webp')} alt="" fetchpriority="high" />
    </picture>
  );
}
