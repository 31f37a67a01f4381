/*
 * Draws the profile part of the privacy settings: the choice of who may see the member's friends
 * and, for members with `canChangeNick`, the switch for the nickname history. The component keeps
 * no state of its own and shows what `choices` holds. Each control passes three things to
 * `change`: the new value, the name of the analytics event and a function that sends the mutation.
 * `change` decides whether that function runs at all, so nothing is sent from here directly.
 */
import { repeatable } from '#connection/client/call-context.ts';
import { useGraphQlMutation } from '#connection/hooks/use-graphql-mutation.ts';
import { changeFriendsPrivacySettings, changeNicknameHistoryChecked } from '#connection/operations/privacy.ts';
import { PrivacyType } from '#connection/schema.generated.ts';
import { useService } from '#core/container/container-context.ts';
import { daysUntil } from '#core/foundation/days-until.ts';
import { $I18n } from '#core/service-ids.ts';
import { RadioButton } from '#ui/controls/choice/radio-button.tsx';
import { RadioGroup } from '#ui/controls/choice/radio-group.tsx';
import { FlexCol } from '#ui/layout/box.tsx';
import { useComposedId } from '#ui/layout/composed-id.ts';
import { ListGroup } from '#ui/lists/list-group.tsx';
import { SwitchListItem } from '#ui/lists/switch-list-item.tsx';
import { Text } from '#ui/text/text.tsx';
import { privacyTexts } from './privacy-texts.ts';
import type { PrivacySettingsState } from './use-privacy-settings.ts';

/**
 * The service still knows "only best friends", which can't be chosen any more. Members who have it see no option
 * selected.
 */
const friendsChoices = [
  { value: PrivacyType.Public, label: privacyTexts.public, event: 'All' },
  { value: PrivacyType.FriendsOnly, label: privacyTexts.onlyFriends, event: 'JustFriends' },
  { value: PrivacyType.Hidden, label: privacyTexts.hidden, event: 'NoOne' },
];

interface ProfilePrivacySettingsProps extends PrivacySettingsState {
  /**
   * Shows the nickname history switch. It also sets the bottom padding of the friends box, because
   * the switch then follows it.
   */
  canChangeNick: boolean;
}

/** Controls who can see the member's friends and former nicks. */
export function ProfilePrivacySettings({ record, choices, change, canChangeNick }: ProfilePrivacySettingsProps) {
  const i18n = useService($I18n);
  // Ties the question to the radio group through `ariaLabelledBy`, so that screen readers announce
  // the question as the group's name.
  const { id: questionId } = useComposedId('friends-privacy');
  const [sendFriends] = useGraphQlMutation(changeFriendsPrivacySettings, repeatable);
  const [sendHistory] = useGraphQlMutation(changeNicknameHistoryChecked, repeatable);

  const changeFriends = (privacyType: PrivacyType) => {
    // Hidden, for example, is reported as 'FriendsVisibility_NoOneClicked'. A type that isn't in
    // the list gets 'JustBestFriends', and `?? {}` keeps the destructuring from throwing when
    // nothing is found.
    const { event = 'JustBestFriends' } = friendsChoices.find(({ value }) => value === privacyType) ?? {};
    change({ friendsPrivacyType: privacyType }, `FriendsVisibility_${event}Clicked`, () =>
      sendFriends({ privacyType }),
    );
  };
  // Switching off reports 'NicknameHistoryChange_Deactivate' and sends `checked: false`.
  const changeHistory = (checked: boolean) =>
    change({ showsNicknameHistory: checked }, `NicknameHistoryChange_${checked ? 'Activate' : 'Deactivate'}`, () =>
      sendHistory({ checked }),
    );

  // The lock comes from the record, because it isn't a choice of the member. `disabledUntil` is
  // read only while `toggleable` is false.
  const { toggleable, disabledUntil } = record.nicknameHistory;
  return (
    <ListGroup title={i18n.format(privacyTexts.profile)}>
      <FlexCol px="base" pt="minor" pb={canChangeNick ? 'small' : 'minor'} gap="small">
        <Text id={questionId} type="subtitle" bold>
          {i18n.format(privacyTexts.whoMaySeeFriends)}
        </Text>
        <RadioGroup
          value={choices.friendsPrivacyType}
          onChange={({ value }) => changeFriends(value)}
          ariaLabelledBy={questionId}
        >
          {friendsChoices.map(({ value, label }) => (
            <RadioButton key={value} value={value} label={i18n.format(label)} />
          ))}
        </RadioGroup>
      </FlexCol>
      {canChangeNick && (
        <SwitchListItem
          caption={i18n.format(privacyTexts.showNicknameHistory)}
          additionalInfo={!toggleable && i18n.format(privacyTexts.historyLockedFor, { days: daysUntil(disabledUntil) })}
          checked={choices.showsNicknameHistory}
          onChange={changeHistory}
          disabled={!toggleable}
        />
      )}
    </ListGroup>
  );
}
