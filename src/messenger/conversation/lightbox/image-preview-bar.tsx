import type { ReactNode } from 'react';
import { useService } from '#core/container/container-context.ts';
import { defineTexts } from '#core/i18n/define-texts.ts';
import { $I18n } from '#core/service-ids.ts';
import { IconTimer } from '#ui/icons/messenger-icons.tsx';
import { Box, Flex } from '#ui/layout/box.tsx';
import { useHover } from '#ui/layout/hover.ts';
import { getPressableProps, type PressEvent } from '#ui/layout/press.ts';
import { Text } from '#ui/text/text.tsx';
import type { SnapDuration } from './lightbox-source.ts';

const texts = defineTexts({ title: { id: 'IMAGE_PREVIEW', de: 'Bildvorschau', en: 'Image preview' } });

const snapDurations = [3, 10, 60] as const;

/** A press beside the buttons must not reach the lightbox, which would close and lose the picture. */
const keepOpen = (press: PressEvent) => press.stopPropagation();

/** Lets the member send a chosen picture as a lasting one or as a snap with a time limit. */
export function ImagePreviewBar({ sendImage }: { sendImage: (duration: SnapDuration) => void }) {
  const i18n = useService($I18n);
  return (
    <>
      <Box position="absolute" top={12} left={16} onPress={keepOpen}>
        <Text state="secondary">{i18n.format(texts.title)}</Text>
      </Box>
      <Flex
        position="absolute"
        insetX={0}
        bottom={16}
        flexWrap="wrap"
        justifyContent="center"
        gap="small"
        onPress={keepOpen}
      >
        {snapDurations.map(seconds => (
          <ImagePreviewButton
            key={seconds}
            text={`${seconds}s`}
            icon={<IconTimer />}
            onClick={() => sendImage(seconds)}
          />
        ))}
        <ImagePreviewButton text="Normal" onClick={() => sendImage(undefined)} />
      </Flex>
    </>
  );
}

interface ImagePreviewButtonProps {
  text: string;
  icon?: ReactNode;
  onClick: () => void;
}

function ImagePreviewButton({ text, icon, onClick }: ImagePreviewButtonProps) {
  const { hovered, bind } = useHover();
  return (
    <Flex
      {...getPressableProps({ pointerCallback: onClick })}
      {...bind}
      alignItems="center"
      gap="tiny"
      px="base"
      py={6}
      borderRadius={5}
      bg={hovered ? 'accent' : undefined}
      style={{ border: `2px solid var(--colors-${hovered ? 'accent' : 'white-transparent-440'})` }}
    >
      {icon}
      <Text bold state={hovered ? 'primary' : 'secondary'}>
        {text}
      </Text>
    </Flex>
  );
}
