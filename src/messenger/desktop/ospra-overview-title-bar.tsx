import { AnalyticsCategory } from '#core/analytics/analytics-category.ts';
import { createAnalyticsEvent } from '#core/analytics/create-analytics-event.ts';
import { createInjectedComponent, declareProps } from '#core/container/injected-component.tsx';
import { defineTexts } from '#core/i18n/define-texts.ts';
import { $Environment, $I18n } from '#core/service-ids.ts';
import { CountBadge } from '#ui/controls/badges.tsx';
import { IconExternalLink } from '#ui/icons/icons.ts';
import { Box, Flex, FlexCol } from '#ui/layout/box.tsx';
import { getPressableProps } from '#ui/layout/press.ts';
import { Spacer } from '#ui/layout/spacer.tsx';
import { Text } from '#ui/text/text.tsx';
import { $MessengerListService } from '../service-ids.ts';

const texts = defineTexts({
  openMessenger: { id: 'ospra.overview.open-messenger', de: 'Messenger öffnen', en: 'Open messenger' },
});

interface OspraOverviewTitleBarProps {
  title: string;
  dividerColor: string | undefined;
  isMinifiedOverview: boolean;
}

const appletSidebarTitlebarEvent = createAnalyticsEvent(
  AnalyticsCategory.MessengerAppletSidebar,
  'AppletSidebar_Titlebar',
);

/** The title bar of the list next to the desktop edition's chat. It opens the messenger's own window. */
export const OspraOverviewTitleBar = createInjectedComponent(
  {
    name: 'OspraOverviewTitleBar',
    inject: { i18n: $I18n, environment: $Environment, lists: $MessengerListService },
    props: declareProps<OspraOverviewTitleBarProps>(),
  },
  function OspraOverviewTitleBar({ i18n, environment, lists, title, dividerColor, isMinifiedOverview }) {
    if (isMinifiedOverview) return null;
    const open = (label: string) => () => {
      appletSidebarTitlebarEvent.track(label);
      environment.messengerSystemAppInterface?.executeOpenMessengerSlashCommand();
    };
    const { unreadBadge } = lists;
    return (
      <FlexCol px="small" flexShrink={0}>
        <Flex alignItems="center" minHeight={40}>
          <Text type="subtitle" numberOfLines={1} onPress={open('Titlebar_TitleClicked')}>
            {title}
          </Text>
          <Spacer size="small" />
          {unreadBadge && (
            <Box {...getPressableProps({ pointerCallback: open('Titlebar_UnreadBadgeClicked') })}>
              <CountBadge number={unreadBadge} colorPreset="ospra" />
            </Box>
          )}
          <Spacer size="auto" />
          <IconExternalLink
            size="large"
            ariaLabel={i18n.format(texts.openMessenger)}
            onPress={open('Titlebar_IconClicked')}
          />
        </Flex>
        <Box height={1} bg={dividerColor} />
      </FlexCol>
    );
  },
);
