import { IconUser } from '#ui/icons/icons.ts';
import { Box, Flex, FlexCol } from '#ui/layout/box.tsx';
import { Spacer } from '#ui/layout/spacer.tsx';
import { Text } from '#ui/text/text.tsx';
import { ChannelMentionOption, type ChannelNameOption } from './autocomplete-options.ts';
import { ChannelPreviewTile } from './channel-preview-tile.tsx';
import { HighlightedPrefixText } from './highlighted-prefix-text.tsx';

const tileSize = 32;

interface ChannelOptionRowProps {
  option: ChannelMentionOption | ChannelNameOption;
  query?: string;
}

export function ChannelOptionRow({ option, query }: ChannelOptionRowProps) {
  const channel = option instanceof ChannelMentionOption ? option.channel : undefined;
  return (
    <>
      {channel ? (
        <ChannelPreviewTile
          previewPicUrl={channel.info.previewImageUrl}
          backgroundColor={channel.info.backgroundColor}
          size={tileSize}
        />
      ) : (
        <Box size={tileSize} flexShrink={0} borderRadius="large" bg="contentBg" />
      )}
      <Spacer size="minor" />
      <FlexCol minWidth={0}>
        <HighlightedPrefixText text={option.toString()} highlightedPrefix={query} />
        {channel ? (
          <Flex alignItems="center" gap="tiny">
            <IconUser size="minor" disabled />
            <Text type="tiny" state="disabled">
              {channel.onlineUserCount}
            </Text>
          </Flex>
        ) : (
          <Text type="tiny" numberOfLines={1}>{`Neuen Channel "${option}" erstellen`}</Text>
        )}
      </FlexCol>
    </>
  );
}
