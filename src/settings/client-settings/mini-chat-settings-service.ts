import type { ScreenService } from '#core/screen/screen-service.ts';
import { $ScreenService } from '#core/service-ids.ts';

/** Knows whether the mini chat is available. It needs the single-column layout. */
export class MiniChatSettingsService {
  static readonly inject = [$ScreenService] as const;

  constructor(private readonly screen: ScreenService) {}

  get isMiniChatAvailable(): boolean {
    return this.screen.isStackedLayout;
  }
}
