import type { ScreenService } from '#core/screen/screen-service.ts';
import { $ScreenService } from '#core/service-ids.ts';

/** Knows whether private messages can be answered in the mini chat: only where one view fills the window. */
export class MiniChatSettingsService {
  static readonly inject = [$ScreenService] as const;

  constructor(private readonly screen: ScreenService) {}

  get isMiniChatAvailable(): boolean {
    return this.screen.isStackedLayout;
  }
}
