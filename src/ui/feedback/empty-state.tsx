/*
 * Lays out a picture, a title and, if given, a description and a button in a narrow column, and
 * decides how that column uses spare height. While mounted, it also hands the theme's content
 * colour to the native background store.
 */
import { useEffect } from 'react';
import { useService } from '#core/container/container-context.ts';
import { $NativeBackgroundStore } from '#core/service-ids.ts';
import { TextButton } from '#ui/controls/buttons/text-button.tsx';
import { Flex, FlexCol } from '#ui/layout/box.tsx';
import { Spacer } from '#ui/layout/spacer.tsx';
import { Image } from '#ui/media/image.tsx';
import { Text } from '#ui/text/text.tsx';
import { useTheme } from '#ui/theme/theme-scope.tsx';
import type { SpacingToken } from '#ui/theme/tokens.ts';

interface EmptyStateProps {
  title: string;
  description?: string;
  button?: { text: string; onClick: () => void };
  image: string;
  /** Drawn behind the picture. */
  backgroundImage?: string;
  /**
   * The width and height apply to `backgroundImage` too, so both pictures are fitted into boxes of
   * the same size.
   */
  imageWidth: number;
  imageHeight: number;
  imageSpacing?: Exclude<SpacingToken, 'none'>;
  /**
   * If false, nothing grows and the column is only as high as its content and padding.
   */
  fullHeight?: boolean;
  py?: SpacingToken;
}

/** Shown in place of content when there is none yet. Stands a little above the middle. */
export function EmptyState(props: EmptyStateProps) {
  const { title, description, button, imageSpacing = 'base', fullHeight = true, py = 'xxlarge' } = props;
  useContentColorAboveScreen();
  // With `fullHeight`, the content column and the empty one below it share the spare height 9 to
  // 1. Of 200px, 180 go to the content, which is centred in them, so 90 are left above it and 110
  // below.
  return (
    <FlexCol
      alignSelf="center"
      width="full"
      maxWidth={360}
      px="xxlarge"
      py={py}
      flexGrow={fullHeight ? 1 : undefined}
      flexShrink={0}
    >
      <FlexCol flexGrow={fullHeight ? 9 : undefined} placeItems="center">
        <EmptyStatePicture {...props} />
        <Spacer size={imageSpacing} />
        <Text type="subtitle" bold textAlign="center">
          {title}
        </Text>
        {description && (
          <>
            <Spacer size="small" />
            <Text type="body2" state="tertiary" textAlign="center">
              {description}
            </Text>
          </>
        )}
        {button && (
          <>
            <Spacer size="large" />
            <TextButton text={button.text} onClick={button.onClick} />
          </>
        )}
      </FlexCol>
      {fullHeight && <FlexCol flexGrow={1} />}
    </FlexCol>
  );
}

function EmptyStatePicture({ image, backgroundImage, imageWidth: width, imageHeight: height }: EmptyStateProps) {
  // The front picture needs `position="relative"` although it isn't moved: an absolutely
  // positioned element is painted over unpositioned ones, so the background would otherwise cover
  // it.
  return (
    <FlexCol position="relative" justifyContent="center">
      {backgroundImage && (
        <Flex position="absolute" inset="none" placeItems="center">
          <Image src={backgroundImage} resizeMode="contain" width={width} height={height} />
        </Flex>
      )}
      <Flex position="relative">
        <Image src={image} resizeMode="contain" width={width} height={height} />
      </Flex>
    </FlexCol>
  );
}

/** Gives the area above the page, which shows when the member pulls it down on a phone, the screen's own colour. */
function useContentColorAboveScreen(): void {
  const background = useService($NativeBackgroundStore);
  const { id, colors } = useTheme();
  const { contentBg } = colors.basic;
  // The result of `setTopBackground` is returned to React as the effect's cleanup, which runs
  // before a changed colour or theme id is set and on unmount. Adding braces without a `return`
  // would lose it.
  useEffect(() => background.setTopBackground(contentBg, id), [background, contentBg, id]);
}
