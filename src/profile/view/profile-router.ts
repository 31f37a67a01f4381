import { createNavigationKit } from '#ui/router/navigation-kit.tsx';

/** The screens inside a profile. All but the first are apps of the service. */
interface ProfileRoutes {
  overview: undefined;
  authenticityInfoOther: undefined;
  authenticityOverview: undefined;
  authenticityMarkOverview: undefined;
  nickHistory: undefined;
}

export type ProfileAppRoute = Exclude<keyof ProfileRoutes, 'overview'>;

export const profileNavigation = createNavigationKit<ProfileRoutes>();
