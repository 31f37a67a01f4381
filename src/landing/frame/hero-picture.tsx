import { type HeroSize, heroSizes } from './hero-sizes.ts';

/** The picture behind a page: cut for the window, in two densities, in the smaller format if the browser knows it. */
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
