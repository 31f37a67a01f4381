/*
 * Shows one switch for taking part in the game. A query supplies the current value and a mutation
 * saves a change, both joined by `useServiceSwitch`. The service stores "enabled" while the switch
 * says "disable", so the value is inverted on display and again on change.
 */
import { repeatable } from '#connection/client/call-context.ts';
import { useGraphQlMutation } from '#connection/hooks/use-graphql-mutation.ts';
import { getPicoraEnabled, setPicoraEnabled } from '#connection/operations/privacy.ts';
import { createInjectedComponent } from '#core/container/injected-component.tsx';
import { defineTexts } from '#core/i18n/define-texts.ts';
import { $I18n } from '#core/service-ids.ts';
import { useServiceSwitch } from '#ui/controls/choice/use-service-switch.ts';
import { ScreenPlaceholder } from '#ui/feedback/screen-placeholder.tsx';
import { ScrollView } from '#ui/layout/scroll-view.tsx';
import { ListGroup } from '#ui/lists/list-group.tsx';
import { SwitchListItem } from '#ui/lists/switch-list-item.tsx';

const texts = defineTexts({
  caption: { id: 'settings.picora.enabled.caption', de: 'Picora deaktivieren', en: 'Disable Picora' },
  info: {
    id: 'settings.picora.enabled.info',
    de: 'Deine Fotos werden anderen Mitgliedern nicht mehr angezeigt',
    en: 'Your photos will no longer be displayed to other members',
  },
});

/** Lets the member leave or rejoin the photo game. */
export const PicoraSettings = createInjectedComponent(
  { name: 'PicoraSettings', inject: { i18n: $I18n } },
  function PicoraSettings({ i18n }) {
    const [setEnabled] = useGraphQlMutation(setPicoraEnabled, repeatable);
    // `isOn` follows the service's meaning: true is a member who plays.
    const { isOn, change } = useServiceSwitch(getPicoraEnabled, enabled => setEnabled({ enabled }), true);
    // The value is undefined while it isn't known, and a switch drawn then would show a wrong
    // position.
    if (isOn === undefined) return <ScreenPlaceholder />;
    // For a member who plays, `isOn` is true and the switch is off. Turning it on passes
    // `isDisabled` as true, so `change(false)` sends `enabled: false`.
    return (
      <ScrollView size="full" pb="large">
        <ListGroup title="Picora">
          <SwitchListItem
            caption={i18n.format(texts.caption)}
            additionalInfo={i18n.format(texts.info)}
            checked={!isOn}
            onChange={isDisabled => change(!isDisabled)}
          />
        </ListGroup>
      </ScrollView>
    );
  },
);
