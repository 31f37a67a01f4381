import type { MessageFormatProvider } from '#core/i18n/message-format-provider.ts';
import { $MessageFormatProvider } from '#core/service-ids.ts';
import gamesPicture from '#ui/pictures/download/benefit-all-features.svg';
import smileyTradePicture from '#ui/pictures/download/benefit-exchange-smileys.svg';
import rewardsPicture from '#ui/pictures/mentor/rewards.svg';
import { engagementViewId, globalAppsViewId, smileyTradeViewId } from '../service-ids.ts';
import { systemAppTexts } from './system-app-texts.ts';
import { createSystemAppView } from './system-app-view.tsx';

const views = {
  GlobalAppsView: createSystemAppView({ viewId: globalAppsViewId, texts: 'global-apps', picture: gamesPicture }),
  EngagementSystemView: createSystemAppView({
    viewId: engagementViewId,
    texts: 'engagement-system',
    picture: rewardsPicture,
  }),
  SmileyTradeView: createSystemAppView({
    viewId: smileyTradeViewId,
    texts: 'smiley-trade',
    picture: smileyTradePicture,
  }),
};

/** Lends the views that the service fills with apps of its own. */
export class SystemAppService {
  static readonly inject = [$MessageFormatProvider] as const;

  readonly views = views;

  constructor(formats: MessageFormatProvider) {
    formats.registerFormatProvider(systemAppTexts);
  }
}
