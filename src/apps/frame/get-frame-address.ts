import type { AppInstance } from '../bridge/app-instance.ts';

/**
 * Returns the address of an app's page. The service's address names the phone's system only, so this adds the native
 * shell, for which apps look different.
 */
export const getFrameAddress = (app: AppInstance, background: string): string =>
  app
    .getLoaderUrl(background)
    .replace('client=Mv3IOS', 'client=Mv3IOSCapacitor')
    .replace('client=Mv3Android', 'client=Mv3AndroidCapacitor');
