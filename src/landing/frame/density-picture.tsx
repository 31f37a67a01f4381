interface DensityPictureProps {
  /** The picture's base name in the `pictures` folder. */
  name: string;
  width: number;
  height: number;
  alt: string;
  class?: string;
}

/** A small picture in two densities and two formats. */
export function DensityPicture({ name, width, height, alt, class: className }: DensityPictureProps) {
  const address = (format: string) => `/pictures/${name}@1x.${format} 1x, /pictures/${name}@2x.${format} 2x`;
  return (
    <picture class={className}>
      <source type="image/avif" srcset={address('avif')} />
      <img src={`/pictures/${name}@1x.webp`} srcset={address('webp')} width={width} height={height} alt={alt} />
    </picture>
  );
}
