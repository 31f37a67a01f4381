import { MentorPauseState } from '#connection/schema.generated.ts';
import { createInjectedComponent } from '#core/container/injected-component.tsx';
import { $I18n } from '#core/service-ids.ts';
import { ScrollView } from '#ui/layout/scroll-view.tsx';
import { ListGroup } from '#ui/lists/list-group.tsx';
import { SwitchListItem } from '#ui/lists/switch-list-item.tsx';
import { mentorSystemTexts } from './mentor-system-texts.ts';
import { useMentorPauseState } from './use-mentor-pause-state.ts';

/** Lets a mentor take a break from new members. */
export const MentorSystemSettings = createInjectedComponent(
  { name: 'MentorSystemSettings', inject: { i18n: $I18n } },
  function MentorSystemSettings({ i18n }) {
    const { pauseState, updatePauseState } = useMentorPauseState();
    return (
      <ScrollView size="full" pb="xxxlarge">
        <ListGroup title={i18n.format(mentorSystemTexts.title)}>
          <SwitchListItem
            caption={i18n.format(mentorSystemTexts.pauseToday)}
            checked={pauseState === MentorPauseState.PausedForToday}
            onChange={enabled => updatePauseState(enabled, MentorPauseState.PausedForToday)}
          />
          <SwitchListItem
            caption={i18n.format(mentorSystemTexts.pauseTwoWeeks)}
            checked={pauseState === MentorPauseState.PausedForFourteenDays}
            onChange={enabled => updatePauseState(enabled, MentorPauseState.PausedForFourteenDays)}
          />
        </ListGroup>
      </ScrollView>
    );
  },
);
