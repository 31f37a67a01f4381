import { createInjectedComponent } from '#core/container/injected-component.tsx';
import { openInNewWindow } from '#core/environment/open-in-new-window.ts';
import { detectOperatingSystem } from '#core/native/operating-system.ts';
import { $FirebaseAnalyticsService, $I18n, $NativeShell, $ScreenService } from '#core/service-ids.ts';
import { TextButton } from '#ui/controls/buttons/text-button.tsx';
import { Flex, FlexCol } from '#ui/layout/box.tsx';
import { ScrollView } from '#ui/layout/scroll-view.tsx';
import { Image } from '#ui/media/image.tsx';
import largeHeader from '#ui/pictures/download/header-large.svg';
import smallHeader from '#ui/pictures/download/header-small.svg';
import toGoPicture from '#ui/pictures/download/to-go.svg';
import { Text } from '#ui/text/text.tsx';
import { getAppDownloadUrl } from './app-download-url.ts';
import { desktopOffer, mobileOffer } from './benefits.ts';
import { downloadTexts } from './download-texts.ts';

/** Advertises the app for the member's device. */
export const AppBenefits = createInjectedComponent(
  {
    name: 'AppBenefits',
    inject: { i18n: $I18n, shell: $NativeShell, screen: $ScreenService, analytics: $FirebaseAnalyticsService },
  },
  function AppBenefits({ i18n, shell, screen, analytics }) {
    const system = shell.platform === 'web' ? detectOperatingSystem(navigator) : shell.platform;
    const { headline, benefits } = system === 'android' || system === 'ios' ? mobileOffer : desktopOffer;
    const address = getAppDownloadUrl(shell.platform, system);
    const download = () => {
      analytics.logEvent('InstallApp_AdScreen', 'DownloadApp_Clicked');
      if (address) openInNewWindow(address);
    };
    return (
      <ScrollView size="full" bg="contentBg" alignItems="center" pb="large">
        <Image
          src={screen.screenWidth === 'S' ? largeHeader : smallHeader}
          alt={i18n.format(downloadTexts.title)}
          width="full"
          height={142}
          style={{ flexShrink: 0 }}
        />
        <Image src={toGoPicture} height={87} resizeMode="contain" style={{ flexShrink: 0, marginTop: -44 }} />
        <Text type="headline" textAlign="center" mt="base">
          {i18n.format(headline)}
        </Text>
        <FlexCol gap="base" maxWidth={360} p="large">
          {benefits.map(({ picture, text }) => (
            <Flex key={text.id} alignItems="center" gap="base">
              <Image src={picture} size={40} style={{ flexShrink: 0 }} />
              <Text state="secondary">{i18n.format(text)}</Text>
            </Flex>
          ))}
        </FlexCol>
        {address && <TextButton text={i18n.format(downloadTexts.button)} onClick={download} />}
      </ScrollView>
    );
  },
);
