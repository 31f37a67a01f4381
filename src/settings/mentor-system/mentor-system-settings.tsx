import { MentorPauseState } from '#connection/schema.generated.ts';
import { createInjectedComponent } from '#core/container/injected-component.tsx';
import { $I18n } from '#core/service-ids.ts';
import { FlexCol } from '#ui/layout/box.tsx';
import { Spacer } from '#ui/layout/spacer.tsx';
import { ListGroup } from '#ui/lists/list-group.tsx';
import { SwitchListItem } from '#ui/lists/switch-list-item.tsx';
import { settingsMessage } from '../texts/settings-message.ts';
import { useMentorPauseState } from './use-mentor-pause-state.ts';

const title = settingsMessage('settings.mentorSystemSettings.settingsGroup.title');
const pauseToday = settingsMessage('settings.mentorSystemSettings.settingsGroup.pause-today');
const pauseTwoWeeks = settingsMessage('settings.mentorSystemSettings.settingsGroup.pause-two-weeks');

/** Lets a mentor take a break from new members. */
export const MentorSystemSettings = createInjectedComponent(
  { name: 'MentorSystemSettings', inject: { i18n: $I18n } },
  function MentorSystemSettings({ i18n }) {
    const { pauseState, updatePauseState } = useMentorPauseState();
    return (
      <FlexCol size="full">
        <ListGroup title={title.format(i18n)}>
          <SwitchListItem
            caption={pauseToday.format(i18n)}
            checked={pauseState === MentorPauseState.PausedForToday}
            onChange={enabled => updatePauseState(enabled, MentorPauseState.PausedForToday)}
          />
          <SwitchListItem
            caption={pauseTwoWeeks.format(i18n)}
            checked={pauseState === MentorPauseState.PausedForFourteenDays}
            onChange={enabled => updatePauseState(enabled, MentorPauseState.PausedForFourteenDays)}
            separator="none"
          />
        </ListGroup>
        <Spacer size="xxxlarge" />
      </FlexCol>
    );
  },
);
