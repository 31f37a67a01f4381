/*
 * Chooses between two banners by comparing the end of the active happy hour with the clock at the
 * time of rendering.
 */
import { createInjectedComponent } from '#core/container/injected-component.tsx';
import { HappyHourBanner } from '../promotion/happy-hour-banner.tsx';
import { $PromotionService } from '../promotion/service-ids.ts';
import { MurvelsPlusBanner } from './murvels-plus-banner.tsx';

/** Shows the happy hour while one is running, and the premium banner otherwise. */
export const MurvelsPlusOrHappyHourBanner = createInjectedComponent(
  { name: 'MurvelsPlusOrHappyHourBanner', inject: { promotions: $PromotionService } },
  function MurvelsPlusOrHappyHourBanner({ promotions: { activeHappyHour } }) {
    // The timestamp is a string in ms, hence the parsing. A happy hour that ends exactly now no
    // longer counts, so the premium banner takes its place.
    const isRunning = activeHappyHour && Number.parseInt(activeHappyHour.endTimestamp, 10) > Date.now();
    return isRunning ? <HappyHourBanner happyHour={activeHappyHour} /> : <MurvelsPlusBanner />;
  },
);
