import { type CSSProperties, useState } from 'react';
import { StyleWriter } from '#ui/theme/style-engine.ts';
import type { StyleProps } from '#ui/theme/style-properties.ts';
import { cssUrl } from './css-url.ts';
import './image.css';

type SizeProps = Pick<StyleProps, 'size' | 'width' | 'height' | 'borderRadius'>;

export interface ImageProps extends SizeProps {
  src?: string;
  /** Shown when `src` is missing or can't be loaded. */
  fallbackSrc?: string;
  alt?: string;
  resizeMode?: 'cover' | 'contain' | 'stretch' | 'repeat';
  imageRendering?: 'auto' | 'crisp-edges' | 'pixelated';
  loading?: 'eager' | 'lazy';
  onLoad?: () => void;
  className?: string;
  style?: CSSProperties;
}

const writers = (['size', 'width', 'height', 'borderRadius'] as const).map(
  name => [name, StyleWriter.for(name)] as const,
);

export function Image(props: ImageProps) {
  const { src, fallbackSrc, alt = '', resizeMode = 'cover', imageRendering, loading = 'eager', onLoad } = props;
  const [brokenSrc, setBrokenSrc] = useState<string>();
  const shownSrc = (src !== brokenSrc && src) || fallbackSrc || src || undefined;

  const style: Record<string, string | number> = {};
  let className = 'Mur-Image';
  for (const [name, writer] of writers) {
    if (props[name] !== undefined) className += ` ${writer?.write(props[name], style)}`;
  }
  if (props.className) className += ` ${props.className}`;

  if (resizeMode === 'repeat') {
    const backgroundImage = shownSrc && cssUrl(shownSrc);
    return <div className={`${className} Image-Repeated`} style={{ ...style, backgroundImage, ...props.style }} />;
  }
  if (imageRendering) className += ` ${imageRendering}`;
  return (
    <img
      src={shownSrc}
      alt={alt}
      loading={loading}
      className={`${className} ${resizeMode}`}
      style={{ ...style, ...props.style }}
      onLoad={onLoad}
      onError={() => setBrokenSrc(src)}
    />
  );
}
