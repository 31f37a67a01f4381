/*
 * Draws a checkbox for each kind of action that can need a code, and a field for the amount from
 * which transfers need one. All of them share one change function, which sends just the edited
 * field to the service and logs it after it was accepted. The values come from the open changes,
 * or from the status if there are none to show.
 */
import { useOpenChanges } from '#connection/hooks/use-open-changes.ts';
import type { TanEnabledInput } from '#connection/schema.generated.ts';
import { createInjectedComponent, declareProps } from '#core/container/injected-component.tsx';
import { nickSwitchFlag } from '#core/feature-flags/flags.ts';
import type { MessageDescriptor } from '#core/i18n/message-descriptor.ts';
import { $FeatureService, $I18n } from '#core/service-ids.ts';
import { Checkbox } from '#ui/controls/choice/checkbox.tsx';
import { FlexCol } from '#ui/layout/box.tsx';
import { Text } from '#ui/text/text.tsx';
import { $TanSystemService } from '../service-ids.ts';
import { ConfirmedAmount } from './confirmed-amount.tsx';
import type { TanEnabled } from './tan-system-service.ts';
import { tanTexts } from './tan-texts.ts';
import { useTrackTanSystem } from './use-track-tan-system.ts';

/**
 * The fields drawn as checkboxes. The amount is left out because it is a number with a control of
 * its own.
 */
type ConfirmedAction = Exclude<keyof TanEnabledInput, '__typename' | 'confirmMurvelTransferAmount'>;

/** Lets the member choose the actions that have to be confirmed by a code. */
export const TanSystemSettings = createInjectedComponent(
  {
    name: 'TanSystemSettings',
    inject: { i18n: $I18n, features: $FeatureService, tan: $TanSystemService },
    props: declareProps<{ status: TanEnabled }>(),
  },
  function TanSystemSettings({ i18n, features, tan, status }) {
    // The default applies if the hook returns undefined as its first value, so the code below can
    // read the fields without a check.
    const [shown = status, send] = useOpenChanges(status);
    const track = useTrackTanSystem();
    // The cast is needed because send takes the type of the status, while the service takes the
    // input type. The parameter hides the function of the same name.
    const change = async (change: Partial<TanEnabledInput>, label: string) => {
      if (await send(change as Partial<TanEnabled>, () => tan.update(change))) track(label);
    };
    // The field name is used for the value, the update and the log. Ticking confirmEmailChange
    // sends confirmEmailChange: true with the label Activate_confirmEmailChange, so renaming a
    // field also renames its event.
    const drawAction = (field: ConfirmedAction, label: MessageDescriptor) => (
      <Checkbox
        label={i18n.format(label)}
        value={shown[field]}
        onChange={({ value }) => change({ [field]: value }, `${value ? 'Activate' : 'Deactivate'}_${field}`)}
      />
    );
    // The amount is only there while transfers need a code. Unticking the box removes it, and
    // ConfirmedAmount then saves an amount that is still waiting, so its onChange can run during
    // removal.
    return (
      <FlexCol px="base" py="minor" gap="minor">
        <Text type="subtitle" bold>
          {i18n.format(tanTexts.title)}
        </Text>
        <FlexCol>
          {drawAction('confirmMobileNumberChange', tanTexts.mobileNumberChange)}
          {drawAction('confirmEmailChange', tanTexts.emailChange)}
          {drawAction('confirmPasswordChange', tanTexts.passwordChange)}
        </FlexCol>
        <FlexCol>
          {drawAction('confirmSmileyTrade', tanTexts.smileyTrade)}
          {drawAction('confirmSmileyCodeUse', tanTexts.smileyCodeActivation)}
        </FlexCol>
        {drawAction('confirmMurvelTransfer', tanTexts.murvelTransfer)}
        {shown.confirmMurvelTransfer && (
          <ConfirmedAmount
            amount={shown.confirmMurvelTransferAmount}
            label={i18n.format(tanTexts.murvelTransfer)}
            onChange={amount =>
              change({ confirmMurvelTransferAmount: amount }, `Update_MurvelTransferAmount_${amount}`)
            }
          />
        )}
        {features.hasSomeFlagsEnabled([nickSwitchFlag]) && drawAction('confirmNickSwitch', tanTexts.nickSwitch)}
      </FlexCol>
    );
  },
);
