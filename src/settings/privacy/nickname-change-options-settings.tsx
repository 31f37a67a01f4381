/*
 * Shows a switch for each renaming option that the record marks as toggleable, with the days left
 * to use it. The record says what is on offer and until when, while the switch position comes from
 * choices. A change goes through the change function of the shared privacy state, along with an
 * event name and the mutation to send.
 */
import { repeatable } from '#connection/client/call-context.ts';
import { useGraphQlMutation } from '#connection/hooks/use-graphql-mutation.ts';
import { changeNicknameChangeOptions } from '#connection/operations/privacy.ts';
import { useService } from '#core/container/container-context.ts';
import { daysUntil } from '#core/foundation/days-until.ts';
import type { MessageDescriptor } from '#core/i18n/message-descriptor.ts';
import { $I18n } from '#core/service-ids.ts';
import { Flex } from '#ui/layout/box.tsx';
import { ListGroup } from '#ui/lists/list-group.tsx';
import { SwitchListItem } from '#ui/lists/switch-list-item.tsx';
import { Text } from '#ui/text/text.tsx';
import { privacyTexts } from './privacy-texts.ts';
import type { PrivacySettingsState, RenamingOption } from './use-privacy-settings.ts';

/**
 * Fixes the order of the switches. Each name is also the field in the record, in the choices and
 * in the mutation input, and forms part of the event name.
 */
const options: readonly (readonly [RenamingOption, MessageDescriptor])[] = [
  ['showOnTopOfNickList', privacyTexts.showOnTopOfNickList],
  ['showNickListIcon', privacyTexts.showNickListIcon],
  ['specialGreeting', privacyTexts.specialGreeting],
  ['showNickListEffect', privacyTexts.showNickListEffect],
];

/** Options to celebrate a new nick. The service offers them only for some days after the change. */
export function NicknameChangeOptionsSettings({ record, choices, change }: PrivacySettingsState) {
  const i18n = useService($I18n);
  const [send] = useGraphQlMutation(changeNicknameChangeOptions, repeatable);
  // Missing options, or a missing entry for one of them, count as not offered. The rendering below
  // relies on this when it reads availableUntil without a check.
  const offered = options.filter(([option]) => record.nicknameChangeOptions?.[option]?.toggleable);
  if (offered.length === 0) return null;
  // Turning off specialGreeting, for example, sends only that field as false, with the event
  // ChangeNickname_specialGreeting_Deactivate.
  return (
    <ListGroup title={i18n.format(privacyTexts.renaming)}>
      <Flex px="base" pt="minor">
        <Text type="subtitle" bold>
          {i18n.format(privacyTexts.celebrate)}
        </Text>
      </Flex>
      {offered.map(([option, caption]) => (
        <SwitchListItem
          key={option}
          caption={i18n.format(caption)}
          additionalInfo={i18n.format(privacyTexts.daysLeft, {
            days: daysUntil(record.nicknameChangeOptions[option].availableUntil),
          })}
          checked={choices[option]}
          onChange={isOn =>
            change({ [option]: isOn }, `ChangeNickname_${option}_${isOn ? 'Activate' : 'Deactivate'}`, () =>
              send({ change: { [option]: isOn } }),
            )
          }
        />
      ))}
    </ListGroup>
  );
}
