import { type CSSProperties, useEffect, useMemo, useState } from 'react';
import type { DesktopEventListener, DesktopHost } from '#core/native/desktop-host.ts';
import { FlexCol } from '#ui/layout/box.tsx';
import { useLayout } from '#ui/layout/measure.tsx';
import type { OpenConversation } from '../overview/messenger-list.tsx';
import { OverviewMessengerList } from '../overview/overview-messenger-list.tsx';
import { ListEntryColorsContext } from '../overview/row/list-entry-colors.ts';
import { hexToRgba, mixColors } from './channel-colors.ts';
import { OspraOverviewTitleBar } from './ospra-overview-title-bar.tsx';

/** In px. A narrower list only shows profile pictures. */
const MINIFIED_BELOW = 120;

interface ChannelDesign {
  readonly backgroundColor?: unknown;
  readonly borderColor?: unknown;
  readonly theme?: unknown;
}

const readDesign = ({ backgroundColor, borderColor, theme }: ChannelDesign) => ({
  backgroundColor: hexToRgba(backgroundColor),
  borderColor: hexToRgba(borderColor),
  hoverBackgroundColor: mixColors(backgroundColor, borderColor, 0.1),
  onDark: theme === 'dark',
});

interface OspraOverviewListWrapperProps {
  title: string;
  openConversation: OpenConversation;
  systemAppClient: DesktopHost['client'];
}

/** The list of conversations next to the desktop edition's chat, in the colours of the current channel. */
export function OspraOverviewListWrapper({ title, openConversation, systemAppClient }: OspraOverviewListWrapperProps) {
  const [design, setDesign] = useState<ReturnType<typeof readDesign>>();
  const { bind, width } = useLayout({ debounce: 0 });
  useEffect(() => {
    const listener: DesktopEventListener = ({ data }) => setDesign(readDesign((data ?? {}) as ChannelDesign));
    systemAppClient.addEventListener('channelDesign', listener);
    systemAppClient.sendClientEvent('requestChannelDesign', '');
    return () => systemAppClient.removeEventListener('channelDesign', listener);
  }, [systemAppClient]);

  const { backgroundColor, hoverBackgroundColor, borderColor, onDark } = design ?? {};
  const rowColors = useMemo(() => ({ backgroundColor, hoverBackgroundColor }), [backgroundColor, hoverBackgroundColor]);
  const isMinifiedOverview = width > 0 && width < MINIFIED_BELOW;
  return (
    <ListEntryColorsContext value={rowColors}>
      <FlexCol
        key={backgroundColor}
        {...bind}
        className={onDark ? 'content-is-dark' : 'content-is-light'}
        flex={1}
        minSize={0}
        style={
          {
            background: backgroundColor,
            borderRight: borderColor && `1px solid ${borderColor}`,
            '--colors-hairlineAtom': hoverBackgroundColor,
          } as CSSProperties
        }
      >
        {design && width > 0 && (
          <>
            <OspraOverviewTitleBar
              title={title}
              dividerColor={hoverBackgroundColor}
              isMinifiedOverview={isMinifiedOverview}
            />
            <OverviewMessengerList isMinifiedOverview={isMinifiedOverview} openConversation={openConversation} />
          </>
        )}
      </FlexCol>
    </ListEntryColorsContext>
  );
}
