import type { AppInstance } from '../bridge/app-instance.ts';

/** Apps look different in the phones' shells. The service names the phone and leaves it to us to name the shell. */
export const getFrameAddress = (app: AppInstance, background: string): string =>
  app
    .getLoaderUrl(background)
    .replace('client=Mv3IOS', 'client=Mv3IOSCapacitor')
    .replace('client=Mv3Android', 'client=Mv3AndroidCapacitor');
