import { use } from 'react';
import { useService } from '#core/container/container-context.ts';
import { nickSwitchFlag } from '#core/feature-flags/flags.ts';
import { defineTexts } from '#core/i18n/define-texts.ts';
import { FormattedMessage } from '#core/i18n/formatted-message.tsx';
import { $Environment, $I18n } from '#core/service-ids.ts';
import { MurvelIcon } from '#ui/media/murvel-icon.tsx';
import type { SystemAppOptions } from '../../entries/profile-entry-definitions.ts';
import { NickSwitchCostContext } from '../nick-switch-cost-context.ts';
import { SystemAppEntry } from './system-app-entry.tsx';

const texts = defineTexts({
  nickname: { id: 'EDIT_PROFILE_ENTRY_NICKNAME', de: 'Nickname', en: 'Nickname' },
  help: {
    id: 'EDIT_NICKNAME_HELPER_TEXT',
    de: 'Für {cost} {murvel} kannst du deinen Nicknamen ändern',
    en: 'For {cost} {murvel} you can change your nickname',
  },
});

const options: SystemAppOptions = {
  userProperty: 'nick',
  trackingId: 'ChangeNickname_Clicked',
  navigateTo: 'nickSwitch',
  flag: nickSwitchFlag,
};

export function NicknameEntry() {
  const i18n = useService($I18n);
  const { isOspraSidebarOverview } = useService($Environment);
  const cost = String(use(NickSwitchCostContext));
  const murvel = <MurvelIcon optimizeForOspra={isOspraSidebarOverview} />;
  return (
    <SystemAppEntry
      label={i18n.format(texts.nickname)}
      description={<FormattedMessage id={texts.help} values={{ cost, murvel }} />}
      options={options}
    />
  );
}
