/*
 * Renders a centred card that asks for push messages, with a picture, two texts and two buttons.
 * createInjectedComponent ties the render function to a model and the i18n service, and the
 * function keeps no state of its own. What a press does is decided in the model's activate and
 * postpone, while the wording comes from confirmBoxTexts.
 */
import { createInjectedComponent, declareProps } from '#core/container/injected-component.tsx';
import { $I18n } from '#core/service-ids.ts';
import { CardWithButtons } from '#ui/feedback/card-with-buttons.tsx';
import { Flex, FlexCol } from '#ui/layout/box.tsx';
import { Spacer } from '#ui/layout/spacer.tsx';
import { Image } from '#ui/media/image.tsx';
import ringingPicture from '#ui/pictures/ringing.svg';
import { Text } from '#ui/text/text.tsx';
import { NotificationConfirmBoxModel, type NotificationConfirmBoxProps } from './notification-confirm-box-model.ts';
import { confirmBoxTexts } from './notification-texts.ts';

/** Asks the member to allow push messages. */
export const NotificationConfirmBox = createInjectedComponent(
  {
    name: 'NotificationConfirmBox',
    model: NotificationConfirmBoxModel,
    inject: { i18n: $I18n },
    props: declareProps<NotificationConfirmBoxProps>(),
  },
  function NotificationConfirmBox({ model, i18n }) {
    // These are text definitions, not strings, so each one has to go through i18n.format before it
    // can be displayed.
    const { accept, later, title, subtitle } = confirmBoxTexts;
    // The column is 344 wide but shrinks with a narrower parent. `minWidth={0}` on the text column
    // lets it become narrower than its content, so long texts wrap beside the picture.
    return (
      <Flex width="full" justifyContent="center">
        <FlexCol width={344} maxWidth="full">
          <CardWithButtons
            primaryButton={{ text: i18n.format(accept), onClick: model.activate }}
            secondaryButton={{ text: i18n.format(later), onClick: model.postpone }}
          >
            <Flex>
              <Image src={ringingPicture} width={44} height={38} resizeMode="contain" />
              <Spacer size="base" />
              <FlexCol flex="1" minWidth={0}>
                <Text type="subtitle">{i18n.format(title)}</Text>
                <Spacer size="tiny" />
                <Text type="body1" state="secondary">
                  {i18n.format(subtitle)}
                </Text>
              </FlexCol>
            </Flex>
          </CardWithButtons>
        </FlexCol>
      </Flex>
    );
  },
);
