/*
 * Draws a settings page from the record that its model loads, and hands each change back to the
 * model. While the settings or their constraints are absent, the page shows the state of the
 * record with a way to retry. The switches share one helper, which reads and writes a setting
 * under the same name. The age row keeps its own state, so the page replaces the whole row when
 * the model changes its row number.
 */
import type { ReactNode } from 'react';
import { GenderFilter } from '#connection/schema.generated.ts';
import { createInjectedComponent } from '#core/container/injected-component.tsx';
import { FormattedMessage } from '#core/i18n/formatted-message.tsx';
import type { MessageDescriptor } from '#core/i18n/message-descriptor.ts';
import { $I18n } from '#core/service-ids.ts';
import { useOpenApp } from '#shell/commands/use-open-app.ts';
import { AwaitAnswer } from '#ui/feedback/await-answer.tsx';
import { ScrollView } from '#ui/layout/scroll-view.tsx';
import { ListGroup } from '#ui/lists/list-group.tsx';
import { SwitchListItem } from '#ui/lists/switch-list-item.tsx';
import { Link } from '#ui/text/link.tsx';
import { DropdownSettingsComponent } from '../shared/dropdown-settings-component.tsx';
import { helpCommands } from '../shared/help-articles.ts';
import type { AgeHint } from './age-hint.ts';
import { ContactFilterSettingsModel, type FilterSwitch } from './contact-filter-settings-model.ts';
import { contactFilterTexts } from './contact-filter-texts.ts';
import { SliderSettingsComponent } from './slider-settings-component.tsx';

/**
 * The labels stay message descriptors here, because the i18n service exists only inside the
 * component, which formats them while rendering.
 */
const genders = [
  { value: GenderFilter.ALL, label: contactFilterTexts.all },
  { value: GenderFilter.FEMALE, label: contactFilterTexts.female },
  { value: GenderFilter.MALE, label: contactFilterTexts.male },
];

/** Lets the member choose who may start a conversation with them. */
export const ContactFilterSettings = createInjectedComponent(
  { name: 'ContactFilterSettings', model: ContactFilterSettingsModel, inject: { i18n: $I18n } },
  function ContactFilterSettings({ model, i18n }) {
    // Captured once per render so that the age row's handler can compare it with the model's
    // current number. A report from a row drawn as number 3 is dropped once the model is at 4.
    const { ageRowNumber } = model;
    const { settings, constraints } = model.service;
    // The constraints are as necessary as the settings, since they set the ends of the age slider.
    // After this check the helper below can index the settings without testing them again.
    if (!settings || !constraints) {
      return <AwaitAnswer answer={model.record.state} onRetry={model.record.refetch} />;
    }

    const drawSwitch = (name: FilterSwitch, caption: MessageDescriptor, info?: MessageDescriptor) => (
      <SwitchListItem
        caption={i18n.format(caption)}
        additionalInfo={info && i18n.format(info)}
        checked={settings[name]}
        onChange={isOn => model.updateSwitch(name, isOn)}
      />
    );
    // The age row reads its value only when it mounts. A new key makes React discard the old row
    // with its state, so the new one starts from the current settings.
    return (
      <ScrollView size="full" pb="xxxlarge">
        <ListGroup title={i18n.format(contactFilterTexts.title)}>
          <DropdownSettingsComponent
            title={i18n.format(contactFilterTexts.gender)}
            items={genders.map(({ value, label }) => ({ value, label: i18n.format(label) }))}
            value={settings.allowedGender}
            onChange={model.updateAllowedGender}
          />
          <SliderSettingsComponent
            key={ageRowNumber}
            title={i18n.format(contactFilterTexts.age)}
            min={constraints.minAge}
            max={constraints.maxAge}
            value={{ min: settings.minAge, max: settings.maxAge }}
            // A row that is reset reports the number that was being typed, which the new row doesn't show.
            onChange={range => ageRowNumber === model.ageRowNumber && model.updateAge(range)}
            description={model.ageHint && <AgeRangeDescription textId={model.ageHint} />}
          />
          {drawSwitch('profilePhotoRequired', contactFilterTexts.profilePhoto)}
          {drawSwitch(
            'onlyVerifiedMembers',
            contactFilterTexts.onlyVerifiedMembers,
            contactFilterTexts.onlyVerifiedMembersSubtitle,
          )}
        </ListGroup>
        <ListGroup title={i18n.format(contactFilterTexts.more)}>
          {drawSwitch(
            'alwaysAllowRarizad',
            contactFilterTexts.alwaysAllowRarizad,
            contactFilterTexts.alwaysAllowRarizadSubtitle,
          )}
          {drawSwitch(
            'enableMessageSmoothing',
            contactFilterTexts.smartSpamFilter,
            contactFilterTexts.smartSpamFilterSubtitle,
          )}
        </ListGroup>
      </ScrollView>
    );
  },
);

/** Explains who may choose a wider age range, with a link to the help article. */
function AgeRangeDescription({ textId }: { textId: AgeHint }) {
  const openApp = useOpenApp();
  // Receives the words between the link tags of the translated message. The text for "block" has
  // no such tags, so it shows no link.
  const link = (words: ReactNode) => (
    <Link type="tiny" bold onPress={() => openApp(helpCommands.familyMembership)}>
      {words}
    </Link>
  );
  return <FormattedMessage id={contactFilterTexts.ageDescription} values={{ variableName: textId, link }} />;
}
