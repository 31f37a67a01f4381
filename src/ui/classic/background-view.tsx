import type { ComponentProps, CSSProperties } from 'react';
import { cssUrl } from '#ui/media/css-url.ts';

export interface BackgroundViewProps extends ComponentProps<'div'> {
  /** The image's URL. Takes precedence over `backgroundGradient`. */
  backgroundImage?: string;
  backgroundColor?: string;
  /** CSS colour stops from top to bottom. */
  backgroundGradient?: readonly string[];
  backgroundResizeMode?: 'cover' | 'contain' | 'stretch' | 'center' | (string & {});
  backgroundPosition?: string;
}

/** A block with an image, a colour or a gradient as its background. */
export function BackgroundView(props: BackgroundViewProps) {
  const { backgroundImage, backgroundColor, backgroundGradient, backgroundResizeMode, backgroundPosition, ...rest } =
    props;
  const style: CSSProperties = { backgroundRepeat: 'no-repeat', ...rest.style };
  if (backgroundGradient?.length) style.backgroundImage = `linear-gradient(${backgroundGradient.join(',')})`;
  if (backgroundImage) {
    style.backgroundImage = cssUrl(backgroundImage);
    Object.assign(style, fitBackground(backgroundResizeMode, backgroundPosition));
  }
  if (backgroundColor) style.backgroundColor = backgroundColor;
  return <div {...rest} style={style} />;
}

function fitBackground(resizeMode = 'cover', backgroundPosition = 'center'): CSSProperties {
  if (resizeMode === 'stretch') return { backgroundSize: '100% 100%', backgroundPosition };
  if (resizeMode === 'center') return { backgroundSize: 'contain', backgroundPosition: 'center' };
  return { backgroundSize: resizeMode, backgroundPosition };
}
