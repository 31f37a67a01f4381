/*
 * Draws a framed box with a picture, a title, an explanation and a link to the help article. The
 * explanation depends on whether the current user has a verified phone number, because the second
 * factor sends its codes by text message.
 */
import { $UserService } from '#connection/service-ids.ts';
import { createInjectedComponent } from '#core/container/injected-component.tsx';
import { $I18n } from '#core/service-ids.ts';
import { useOpenApp } from '#shell/commands/use-open-app.ts';
import { Flex, FlexCol } from '#ui/layout/box.tsx';
import { Image } from '#ui/media/image.tsx';
import secondFactorPicture from '#ui/pictures/settings/second-factor.svg';
import { Link } from '#ui/text/link.tsx';
import { Text } from '#ui/text/text.tsx';
import { helpCommands } from '../shared/help-articles.ts';
import { tanTexts } from './tan-texts.ts';

/** Explains the benefits of the second factor while it is off. */
export const TanSystemInfoBox = createInjectedComponent(
  { name: 'TanSystemInfoBox', inject: { i18n: $I18n, users: $UserService } },
  function TanSystemInfoBox({ i18n, users }) {
    const openApp = useOpenApp();
    // No current user, no number and an empty number all count as false. The text then also asks
    // the member to verify a number, while members with a number only read about confirming
    // actions.
    const hasNumber = Boolean(users.currentUser?.verifiedPhoneNumber);
    // The outer column keeps the distance to the edges of the list, and the inner one draws the
    // frame and its background.
    return (
      <FlexCol px="base" pb="base">
        <FlexCol
          p="minor"
          gap="small"
          alignItems="flex-start"
          bg="orange-100"
          borderWidth="base"
          borderStyle="solid"
          borderColor="orange-500"
          borderRadius="minor"
        >
          <Flex alignItems="center" gap="small">
            <Image src={secondFactorPicture} width={37} height={30} />
            <Text type="subtitle" bold>
              {i18n.format(tanTexts.infoTitle)}
            </Text>
          </Flex>
          <Text type="body2">{i18n.format(hasNumber ? tanTexts.infoWithNumber : tanTexts.info)}</Text>
          <Link state="attention" fingerSized onPress={() => openApp(helpCommands.secondFactor)}>
            {i18n.format(tanTexts.moreInfos)}
          </Link>
        </FlexCol>
      </FlexCol>
    );
  },
);
