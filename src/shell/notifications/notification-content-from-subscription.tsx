/*
 * Lays out the inside of a notification card: an optional icon column, then the title, a preview
 * of the text and an optional call to action. The whole row is one press target, and the call to
 * action is plain text within it. A press closes the card and then runs the caller's action. No
 * state is kept here.
 */
import type { NotificationFragment } from '#connection/operations/fragments/engagement.generated.ts';
import type { FormattedText } from '#core/formatted-text/formatted-text.ts';
import { FormattedTextPreview } from '#ui/formatted-text/formatted-text-preview.tsx';
import { Flex, FlexCol } from '#ui/layout/box.tsx';
import { getPressableProps } from '#ui/layout/press.ts';
import { Spacer } from '#ui/layout/spacer.tsx';
import { Image } from '#ui/media/image.tsx';
import { Text } from '#ui/text/text.tsx';
import { colorToRgba } from '#ui/theme/color.ts';

interface NotificationContentProps {
  /**
   * Supplies the icon, the title and the call to action, but not the description, which is passed
   * in as `text`.
   */
  notification: NotificationFragment;
  /** The notification's description. */
  text: FormattedText;
  /**
   * Called on a press, before onPress.
   */
  close: () => void;
  onPress: () => void;
}

/** The content of a card for a notification of the service. */
export function NotificationContentFromSubscription(props: NotificationContentProps) {
  const { text, close, onPress } = props;
  const { icon, title, callToAction } = props.notification;
  // If close throws, onPress isn't reached, so the order matters for both callbacks.
  const press = () => {
    close();
    onPress();
  };
  // The icon column and its spacer are rendered together, and only if there is a picture or a
  // subtitle. An icon with neither therefore leaves no gap before the title.
  return (
    <Flex flex="1" alignItems="center" minWidth={0} {...getPressableProps({ pointerCallback: press })}>
      {(icon?.url || icon?.subtitle) && (
        <>
          <FlexCol alignItems="center">
            {icon.url && <Image src={icon.url} width={40} height={35} resizeMode="contain" />}
            {icon.subtitle && (
              <Text
                type="tiny"
                bold
                color={colorToRgba(icon.subtitle.color.lightThemeColor)}
                darkColor={colorToRgba(icon.subtitle.color.darkThemeColor)}
              >
                {icon.subtitle.text}
              </Text>
            )}
          </FlexCol>
          <Spacer size="minor" />
        </>
      )}
      <FlexCol flex="1" minWidth={0}>
        <Text bold>{title}</Text>
        <FormattedTextPreview text={text} />
        {callToAction && (
          <Text bold state="highlighted">
            {callToAction.text}
          </Text>
        )}
      </FlexCol>
    </Flex>
  );
}
