import { observableRef } from 'mobx';

export type MessageRenderMode = 'modern' | 'modernWithoutBubbles' | 'condensed';

/** How the member wants to see the messages of channels. */
export class MessageLayoutSettingsService {
  @observableRef accessor renderMode: MessageRenderMode = 'modern';
  @observableRef accessor showChannelBackground = true;

  get fontSizePx(): number {
    return 16;
  }

  get lineHeightPx(): number {
    return this.fontSizePx * 1.3;
  }

  /** Above each message but the first. */
  get messageSpacingPx(): number {
    return this.renderMode === 'modernWithoutBubbles' ? this.fontSizePx : this.fontSizePx / 2;
  }
}
