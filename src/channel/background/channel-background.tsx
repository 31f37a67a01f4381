import type { ReactNode } from 'react';
import { createInjectedComponent, declareProps } from '#core/container/injected-component.tsx';
import { ErrorBoundary } from '#core/failures/error-boundary.tsx';
import { $MessageLayoutSettingsService } from '#settings/service-ids.ts';
import { FlexCol } from '#ui/layout/box.tsx';
import { colorToRgba } from '#ui/theme/color.ts';
import type { ChannelGroupInfo } from '../session/channel-look.ts';
import { BackgroundImage } from './background-image.tsx';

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
