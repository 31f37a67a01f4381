import { useMemo } from 'react';
import { createInjectedComponent } from '#core/container/injected-component.tsx';
import { $MessageLayoutSettingsService } from '#settings/service-ids.ts';
import { FlexCol } from '#ui/layout/box.tsx';
import defaultBackground from '#ui/pictures/channel/default-background.svg';
import { readChannels } from '#ui/theme/color.ts';
import { useTheme } from '#ui/theme/theme-scope.tsx';
import { ChannelBackground } from '../../background/channel-background.tsx';
import { $ActiveChannelService } from '../../service-ids.ts';
import { type ChannelGroupInfo, defaultChannelGroupInfo } from '../../session/channel-look.ts';
import { MessageRenderContext, useCreateMessageRenderConfig } from '../message-render-config.ts';
import { messageSizes } from '../message-sizes.ts';
import { MessageView } from '../message-view.tsx';
import { buildLayoutPreviewMessages } from './preview-messages.ts';

const color = (red: number, green: number, blue: number) =>
  ({ __typename: 'Color', red, green, blue, alpha: 1 }) as const;

/** Returns a sample layout for members who aren't in a channel. */
const previewChannelGroupInfo = (accent: string): ChannelGroupInfo => ({
  ...defaultChannelGroupInfo,
  highlightColor: color(...(readChannels(accent) ?? [0, 0, 0])),
  backgroundColor: color(13, 24, 33),
  backgroundImageInfo: { __typename: 'ChannelBackgroundImageInfo', mode: 'COVER', url: defaultBackground },
  highlightColorCondensedPrivateMessage: color(71, 209, 179),
});

/** Sample messages in the chosen layout, for the settings. */
export const LayoutPreview = createInjectedComponent(
  { name: 'LayoutPreview', inject: { active: $ActiveChannelService, layout: $MessageLayoutSettingsService } },
  function LayoutPreview({ active, layout }) {
    const { accent } = useTheme().colors.basic;
    const sampleLook = useMemo(() => previewChannelGroupInfo(accent), [accent]);
    const look = active.activeChannel?.groupInfo ?? sampleLook;
    const config = { ...useCreateMessageRenderConfig(look, false), isStackedLayout: false };
    return (
      <MessageRenderContext value={config}>
        <div inert style={messageSizes(layout)}>
          <ChannelBackground look={look}>
            <FlexCol
              className="LayoutPreview"
              position="relative"
              px={config.renderMode === 'condensed' ? 'base' : 'small'}
              py="base"
            >
              {buildLayoutPreviewMessages(config.currentUser, config.renderMode).map(row => (
                <MessageView key={row.uniqueKey} row={row} />
              ))}
            </FlexCol>
          </ChannelBackground>
        </div>
      </MessageRenderContext>
    );
  },
);
