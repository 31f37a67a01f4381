/*
 * Renders the ad zone for the place "picora" once the ads service is loaded, wants ads shown,
 * reports web ads as visible and provides a component; until then it renders nothing, not even
 * padding.
 */
import { namedObserver } from '#core/container/named-observer.ts';
import { useLoadedService } from '#core/modules/use-service-loader.ts';
import { Box } from '#ui/layout/box.tsx';
import { $AdsService } from '../../ads/service-ids.ts';

/** Takes up space only while there is an ad. */
export const PicoraAdzone = namedObserver('PicoraAdzone', () => {
  const ads = useLoadedService($AdsService);
  if (!ads?.shouldShowAds || !ads.areWebAdsVisible || !ads.Adzone) return null;
  return (
    <Box py="base" flexShrink={0}>
      <ads.Adzone place="picora" />
    </Box>
  );
});
