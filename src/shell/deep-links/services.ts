import type { Mv3Container } from '#core/container/mv3-container.ts';
import { $DeepLinkingService } from '../service-ids.ts';
import { DeepLinkingService } from './deep-linking-service.ts';

export function registerServices({ globalScope }: Mv3Container): void {
  globalScope.bind($DeepLinkingService).toSingleton(DeepLinkingService);
}
