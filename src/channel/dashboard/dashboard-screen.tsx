import { createInjectedComponent } from '#core/container/injected-component.tsx';
import { createLazyServiceComponent } from '#core/modules/load-service.tsx';
import { $ScreenService } from '#core/service-ids.ts';
import { $AdsService } from '#engagement/ads/service-ids.ts';
import { $MessengerComponents } from '#messenger/service-ids.ts';
import { MurvelsPlusOrHappyHourBanner } from '#shell/navigation/feature-components.tsx';
import { $ViewService } from '#shell/service-ids.ts';
import { Box, Flex, FlexCol } from '#ui/layout/box.tsx';
import { useLayout } from '#ui/layout/measure.tsx';
import { ScrollView } from '#ui/layout/scroll-view.tsx';
import { Spacer } from '#ui/layout/spacer.tsx';
import { $ChannelListService, channelViewId } from '../service-ids.ts';
import './dashboard.css';
import { DashboardHeader } from './dashboard-header.tsx';
import { DashboardTipsElement } from './dashboard-tips-element.tsx';

export type DashboardLayout = 'mobile' | 'desktop';

/** Widths of the dashboard itself, in px. */
const DESKTOP_WIDTH = 760;
const SIDE_AD_WIDTH = 1392;

const DashboardChannelListElement = createLazyServiceComponent({
  service: $ChannelListService,
  selector: components => components.DashboardChannelListElement,
});

const DashboardMessengerListElement = createLazyServiceComponent({
  service: $MessengerComponents,
  selector: components => components.DashboardMessengerListElement,
});

/** Shown to members who aren't in a channel. Contains tips, channels and recent conversations. */
export const DashboardScreen = createInjectedComponent(
  { name: 'DashboardScreen', inject: { ads: $AdsService, screen: $ScreenService, views: $ViewService } },
  function DashboardScreen({ ads, screen, views }) {
    const { bind, width } = useLayout({ debounce: 0 });
    const layout = screen.isStackedLayout || width < DESKTOP_WIDTH ? 'mobile' : 'desktop';
    const isDrawn = width > 0 && !views.isViewInBackground(channelViewId, 'Main');
    const Adzone = ads.areWebAdsVisible ? ads.Adzone : undefined;
    return (
      <FlexCol {...bind} position="absolute" inset={0} bg="contentBg">
        {isDrawn && (
          <>
            <DashboardHeader layout={layout} />
            <MurvelsPlusOrHappyHourBanner />
            <Flex flex={1} minHeight={0}>
              <ScrollView flex={1}>
                {Adzone && layout === 'desktop' && <Adzone place="channelNoConnectionLeaderboard" />}
                <div className={`DashboardColumn ${layout}`}>
                  <DashboardTipsElement layout={layout} />
                  <Box minHeight={288}>
                    <DashboardChannelListElement layout={layout} />
                  </Box>
                  <DashboardMessengerListElement layout={layout} />
                </div>
                <Spacer size="xxlarge" />
              </ScrollView>
              {Adzone && width >= SIDE_AD_WIDTH && <Adzone place="channelNoConnectionOffContent" />}
            </Flex>
          </>
        )}
      </FlexCol>
    );
  },
);
