/*
 * Draws a channel's colour with its picture and places the channel's content in the same box. The
 * colour is set on the box itself, so it remains when the picture is switched off in the settings,
 * missing or broken.
 */
import type { ReactNode } from 'react';
import { createInjectedComponent, declareProps } from '#core/container/injected-component.tsx';
import { ErrorBoundary } from '#core/failures/error-boundary.tsx';
import { $MessageLayoutSettingsService } from '#settings/service-ids.ts';
import { FlexCol } from '#ui/layout/box.tsx';
import { colorToRgba } from '#ui/theme/color.ts';
import type { ChannelGroupInfo } from '../session/channel-look.ts';
import './channel-background.css';

interface ChannelBackgroundProps {
  readonly look: Pick<ChannelGroupInfo, 'backgroundColor' | 'backgroundImageInfo'>;
  readonly children: ReactNode;
}

/** The background colour and picture of a channel. */
export const ChannelBackground = createInjectedComponent(
  {
    name: 'ChannelBackground',
    inject: { layout: $MessageLayoutSettingsService },
    props: declareProps<ChannelBackgroundProps>(),
  },
  function ChannelBackground({ layout, look, children }) {
    // Only the picture is inside the error boundary, so a failure there leaves the content
    // standing. Its key is the address, so a new picture gets fresh elements instead of reusing
    // the old ones.
    const { backgroundColor, backgroundImageInfo: picture } = look;
    return (
      <FlexCol position="relative" size="full" minSize={0} bg={colorToRgba(backgroundColor)}>
        <ErrorBoundary name="Background of a channel">
          {layout.showChannelBackground && picture && <BackgroundImage key={picture.url} info={picture} />}
        </ErrorBoundary>
        {children}
      </FlexCol>
    );
  },
);

type BackgroundImageInfo = NonNullable<ChannelGroupInfo['backgroundImageInfo']>;

/**
 * Fills its positioned parent, or is centred at its natural size. If the picture can't be loaded, only the background
 * colour is visible.
 */
function BackgroundImage({ info: { mode, url } }: { info: BackgroundImageInfo }) {
  // A centred picture is a real image element, any other mode a CSS background whose class is the
  // mode in lower case. JSON.stringify quotes and escapes the address, so that brackets or quotes
  // in it don't end the url() early.
  return (
    <div className={`ChannelBackgroundImage ${mode.toLowerCase()}`} aria-hidden>
      {mode === 'CENTERED' ? (
        <img src={url} alt="" />
      ) : (
        <div style={{ backgroundImage: `url(${JSON.stringify(url)})` }} />
      )}
    </div>
  );
}
