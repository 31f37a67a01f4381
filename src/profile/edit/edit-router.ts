import { createNavigationKit } from '#ui/router/navigation-kit.tsx';

/** The screens inside the editor: the form, and the app of the service that changes the nick. */
export const editNavigation = createNavigationKit<{ overview: undefined; nickSwitch: undefined }>();
