import { createLazyServiceComponent } from '#core/modules/load-service.tsx';
import { $MurvelDisplayComponents } from '#engagement/murvel-display/service-ids.ts';
import { $MurvelsPlusComponents } from '#engagement/premium/service-ids.ts';

/** Components of other features that the bar and the menu show. They are empty until their code is loaded. */
export const CurrentUserMurvelDisplay = createLazyServiceComponent({
  service: $MurvelDisplayComponents,
  selector: components => components.CurrentUserMurvelDisplay,
});

export const MurvelsPlusStatusBadge = createLazyServiceComponent({
  service: $MurvelsPlusComponents,
  selector: components => components.MurvelsPlusStatusBadge,
});

export const MurvelsPlusHeaderBackground = createLazyServiceComponent({
  service: $MurvelsPlusComponents,
  selector: components => components.MurvelsPlusHeaderBackground,
});

export const MurvelsPlusOrHappyHourBanner = createLazyServiceComponent({
  service: $MurvelsPlusComponents,
  selector: components => components.MurvelsPlusOrHappyHourBanner,
});
