/*
 * Draws a picture from the first of its two sources that hasn't failed, or a transparent pixel if
 * none is left. A failed load adds its source to the state, and the next render picks another one.
 * When the connection is back, the list is emptied, so the choice starts again with `src`. With
 * `resizeMode` "repeat" the picture is a CSS background instead of an `img` element.
 */
import { type CSSProperties, useState } from 'react';
import { StyleWriter } from '#ui/theme/style-engine.ts';
import type { StyleProps } from '#ui/theme/style-properties.ts';
import { cssUrl } from './css-url.ts';
import { RetryAfterOutage } from './retry-after-outage.tsx';
import './image.css';

type SizeProps = Pick<StyleProps, 'size' | 'width' | 'height' | 'borderRadius'>;

export interface ImageProps extends SizeProps {
  src?: string;
  /** Shown when `src` is missing, or until it can be loaded. */
  fallbackSrc?: string;
  alt?: string;
  resizeMode?: 'cover' | 'contain' | 'stretch' | 'repeat';
  imageRendering?: 'auto' | 'crisp-edges' | 'pixelated';
  loading?: 'eager' | 'lazy';
  onLoad?: () => void;
  className?: string;
  style?: CSSProperties;
}

/** A transparent pixel. For a missing source, browsers draw a frame or a sign instead. */
const emptyPicture = 'data:image/gif;base64,R0lGODlhAQABAAAAACwAAAAAAQABAAA=';

/**
 * One shared array, so that a second retry in a row, such as for `online` after a reconnect, sets
 * the same state and React has nothing to update.
 */
const noSources: readonly string[] = [];

const writers = (['size', 'width', 'height', 'borderRadius'] as const).map(
  name => [name, StyleWriter.for(name)] as const,
);

/** A picture. If it can't be loaded, it is requested again when the connection is back. */
export function Image(props: ImageProps) {
  const { src, fallbackSrc, alt = '', resizeMode = 'cover', imageRendering, loading = 'eager', onLoad } = props;
  const [brokenSources, setBrokenSources] = useState(noSources);
  // If `src` is in the list and `fallbackSrc` isn't, this is the fallback. An empty string counts
  // as missing. Undefined if neither can be used.
  const shownSrc = [src, fallbackSrc].find(source => source && !brokenSources.includes(source));

  // The caller's `style` is spread after this one in both branches, so it wins where they set the
  // same property.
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
    <>
      <img
        src={shownSrc ?? emptyPicture}
        alt={alt}
        loading={loading}
        className={`${className} ${resizeMode}`}
        style={{ ...style, ...props.style }}
        onLoad={shownSrc ? onLoad : undefined}
        onError={() => shownSrc && setBrokenSources(sources => [...sources, shownSrc])}
      />
      {brokenSources.length > 0 && <RetryAfterOutage retry={() => setBrokenSources(noSources)} />}
    </>
  );
}
