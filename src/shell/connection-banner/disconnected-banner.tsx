import { $AuthenticatedClientService } from '#connection/service-ids.ts';
import { createInjectedComponent } from '#core/container/injected-component.tsx';
import { coreTexts } from '#core/i18n/core-texts.ts';
import { $I18n } from '#core/service-ids.ts';
import { Flex } from '#ui/layout/box.tsx';
import { Spacer } from '#ui/layout/spacer.tsx';
import { Image } from '#ui/media/image.tsx';
import spinnerPicture from '#ui/pictures/spinner.svg';
import { Text } from '#ui/text/text.tsx';
import { ZIndexLayer } from '#ui/theme/tokens.ts';
import './disconnected-banner.css';

/** Shown at the top of the chat while the client has no connection to the service. */
export const DisconnectedBanner = createInjectedComponent(
  { name: 'DisconnectedBanner', inject: { connection: $AuthenticatedClientService, i18n: $I18n } },
  function DisconnectedBanner({ connection, i18n }) {
    if (!connection.currentMv3Client.subscriptionClientState.isLost) return null;
    return (
      <Flex
        className="Mur-DisconnectedBanner"
        ariaRole="status"
        position="absolute"
        top="none"
        left="none"
        right="none"
        placeItems="center"
        py={2}
        bg="dialogBoxBg"
        zIndex={ZIndexLayer.OVER_TITLE_BAR}
      >
        <Image src={spinnerPicture} alt="Loading Spinner" size={14} borderRadius="circle" />
        <Spacer size="tiny" />
        <Text type="body2" textAlign="center">
          {i18n.format(coreTexts.disconnected)}
        </Text>
      </Flex>
    );
  },
);
