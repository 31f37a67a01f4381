/*
 * Shows two switches, one for each length of pause, over a single pause state. useMentorPauseState
 * supplies both the state to show and the function that changes it, so this page keeps nothing
 * itself.
 */
import { MentorPauseState } from '#connection/schema.generated.ts';
import { createInjectedComponent } from '#core/container/injected-component.tsx';
import { defineTexts } from '#core/i18n/define-texts.ts';
import { $I18n } from '#core/service-ids.ts';
import { ScrollView } from '#ui/layout/scroll-view.tsx';
import { ListGroup } from '#ui/lists/list-group.tsx';
import { SwitchListItem } from '#ui/lists/switch-list-item.tsx';
import { useMentorPauseState } from './use-mentor-pause-state.ts';

const mentorSystemTexts = defineTexts({
  pauseToday: {
    id: 'settings.mentorSystemSettings.settingsGroup.pause-today',
    de: 'Heute pausieren',
    en: 'Pause for today',
  },
  pauseTwoWeeks: {
    id: 'settings.mentorSystemSettings.settingsGroup.pause-two-weeks',
    de: '14-Tage pausieren',
    en: 'Pause for 14 days',
  },
  title: { id: 'settings.mentorSystemSettings.settingsGroup.title', de: 'Mentorsystem', en: 'Mentor system' },
});

/** Lets a mentor take a break from new members. */
export const MentorSystemSettings = createInjectedComponent(
  { name: 'MentorSystemSettings', inject: { i18n: $I18n } },
  function MentorSystemSettings({ i18n }) {
    // The state holds one value, so at most one switch is on: with today's pause running,
    // switching on the 14 days replaces it. Switching the active one off asks for NotPaused. Until
    // a state is known, as for members who aren't mentors, it is undefined and both switches are
    // off.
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
