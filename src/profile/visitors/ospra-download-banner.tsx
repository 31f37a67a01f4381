import { useEffect } from 'react';
import { useLogEvent } from '#core/analytics/use-log-event.ts';
import { createInjectedComponent } from '#core/container/injected-component.tsx';
import { openInNewWindow } from '#core/environment/open-in-new-window.ts';
import { defineTexts } from '#core/i18n/define-texts.ts';
import { detectOperatingSystem } from '#core/native/operating-system.ts';
import { $I18n, $NativeShell } from '#core/service-ids.ts';
import { getAppDownloadUrl } from '#shell/download/app-download-url.ts';
import { IconDownload } from '#ui/icons/icons.ts';
import { Flex, FlexCol } from '#ui/layout/box.tsx';
import { getPressableProps } from '#ui/layout/press.ts';
import { Image } from '#ui/media/image.tsx';
import patternPicture from '#ui/pictures/pattern-light.svg';
import desktopPicture from '#ui/pictures/profile/desktop-app.svg';
import { Text } from '#ui/text/text.tsx';

const texts = defineTexts({
  moreFeatures: {
    id: 'profileVisitors.ospraBanner.title1',
    de: 'Du möchtest mehr Funktionen und',
    en: 'Do you want more features and',
  },
  seeVisitors: {
    id: 'profileVisitors.ospraBanner.title2',
    de: 'Besucher sofort sehen?',
    en: 'See visitors immediately?',
  },
  product: { id: 'profileVisitors.ospraBanner.button', de: 'Murvels Desktop-App', en: 'Murvels Desktop-App' },
  download: { id: 'profileVisitors.ospraBanner.download', de: 'herunterladen!', en: 'Download now!' },
});

/** An advertisement for the desktop edition. */
export const OspraDownloadBanner = createInjectedComponent(
  { name: 'OspraDownloadBanner', inject: { i18n: $I18n, shell: $NativeShell } },
  function OspraDownloadBanner({ i18n, shell }) {
    const logEvent = useLogEvent();
    useEffect(() => logEvent('Visitors_OspraBanner', 'Shown'), [logEvent]);

    const download = () => {
      const address = getAppDownloadUrl(shell.platform, detectOperatingSystem(navigator));
      if (address) openInNewWindow(address);
      logEvent('Visitors_OspraBanner', 'Clicked');
    };
    return (
      <Flex
        {...getPressableProps({ pointerCallback: download })}
        position="relative"
        flexShrink={0}
        mt="large"
        ml="xlarge"
        mr="base"
        p="minor"
        pl={62}
        border="1px solid rgba(0, 0, 0, 0.14)"
        borderRadius="minor"
        backgroundImage={`url(${patternPicture})`}
      >
        <Flex position="absolute" left={-26} top="calc(50% - 40px)">
          <Image src={desktopPicture} size={80} resizeMode="contain" />
        </Flex>
        <FlexCol gap="tiny">
          <Text type="tiny" state="highlighted" bold style={{ textTransform: 'uppercase' }}>
            {i18n.format(texts.moreFeatures)}
          </Text>
          <Text type="title">{i18n.format(texts.seeVisitors)}</Text>
          <Flex alignItems="center" gap="small" flexWrap="wrap">
            <Flex
              className="content-is-dark"
              bg="accent"
              opacity={0.9}
              borderRadius={16}
              px="minor"
              py="tiny"
              gap="tiny"
            >
              <IconDownload active />
              <Text bold>{i18n.format(texts.product)}</Text>
            </Flex>
            <Text>{i18n.format(texts.download)}</Text>
          </Flex>
        </FlexCol>
      </Flex>
    );
  },
);
