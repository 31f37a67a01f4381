import type { Mv3Container } from '#core/container/mv3-container.ts';
import { AppService } from './app-service.ts';
import { $AppService } from './service-ids.ts';

export const appsServices = {
  registerServices({ loggedInScope }: Mv3Container): void {
    loggedInScope.bind($AppService).toSingletonAutostart(AppService);
  },
};
