/*
 * Lets the member choose which actions need a code, and from which amount a transfer does. The
 * checkboxes and the amount field pass single changed fields to `change`, which sends them to the
 * service through `useOpenChanges` and tracks those that were accepted. The amount field first
 * collects quick changes in a state of its own and hands on only the last one.
 */
import { useEffect, useRef, useState } from 'react';
import { useOpenChanges } from '#connection/hooks/use-open-changes.ts';
import type { TanEnabledInput } from '#connection/schema.generated.ts';
import { createInjectedComponent, declareProps } from '#core/container/injected-component.tsx';
import { nickSwitchFlag } from '#core/feature-flags/flags.ts';
import type { MessageDescriptor } from '#core/i18n/message-descriptor.ts';
import { $FeatureService, $I18n } from '#core/service-ids.ts';
import { Checkbox } from '#ui/controls/choice/checkbox.tsx';
import { NumberInput } from '#ui/controls/inputs/number-input.tsx';
import { Box, FlexCol } from '#ui/layout/box.tsx';
import { useComposedId } from '#ui/layout/composed-id.ts';
import { HiddenLabel } from '#ui/layout/hidden-label.tsx';
import { Text } from '#ui/text/text.tsx';
import { $TanSystemService } from '../service-ids.ts';
import type { TanEnabled } from './tan-system-service.ts';
import { tanTexts } from './tan-texts.ts';
import { useTrackTanSystem } from './use-track-tan-system.ts';

/**
 * Leaves the fields that are drawn as checkboxes. The amount has its own input.
 */
type ConfirmedAction = Exclude<keyof TanEnabledInput, '__typename' | 'confirmMurvelTransferAmount'>;

/**
 * Each inner list is drawn as a column of its own, keyed by its first field, so a field should
 * stand in only one of them. `confirmNickSwitch` is missing here because it depends on a feature
 * flag and is drawn last.
 */
const blocks: readonly (readonly (readonly [ConfirmedAction, MessageDescriptor])[])[] = [
  [
    ['confirmMobileNumberChange', tanTexts.mobileNumberChange],
    ['confirmEmailChange', tanTexts.emailChange],
    ['confirmPasswordChange', tanTexts.passwordChange],
  ],
  [
    ['confirmSmileyTrade', tanTexts.smileyTrade],
    ['confirmSmileyCodeUse', tanTexts.smileyCodeActivation],
  ],
  [['confirmMurvelTransfer', tanTexts.murvelTransfer]],
];

/** What has to be confirmed by a code. */
export const TanSystemSettings = createInjectedComponent(
  {
    name: 'TanSystemSettings',
    inject: { i18n: $I18n, features: $FeatureService, tan: $TanSystemService },
    props: declareProps<{ status: TanEnabled }>(),
  },
  function TanSystemSettings({ i18n, features, tan, status }) {
    // Falls back to the given status when the hook has no value to show.
    const [shown = status, send] = useOpenChanges(status);
    const track = useTrackTanSystem();
    // Carries only the changed field, so the other settings are not sent along. Tracking waits for
    // the result and is skipped if the change wasn't accepted.
    const change = async (change: Partial<TanEnabledInput>, label: string) => {
      if (await send(change as Partial<TanEnabled>, () => tan.update(change))) track(label);
    };
    // Turning on `confirmEmailChange` sends just that field as true and tracks
    // `Activate_confirmEmailChange`.
    const drawAction = ([field, label]: readonly [ConfirmedAction, MessageDescriptor]) => (
      <Checkbox
        key={field}
        label={i18n.format(label)}
        value={shown[field]}
        onChange={({ value }) => change({ [field]: value }, `${value ? 'Activate' : 'Deactivate'}_${field}`)}
      />
    );
    return (
      <FlexCol px="base" py="minor" gap="minor">
        <Text type="subtitle" bold>
          {i18n.format(tanTexts.title)}
        </Text>
        {blocks.map(actions => (
          <FlexCol key={actions[0]?.[0]}>{actions.map(drawAction)}</FlexCol>
        ))}
        {shown.confirmMurvelTransfer && (
          <AmountInput
            amount={shown.confirmMurvelTransferAmount}
            label={i18n.format(tanTexts.murvelTransfer)}
            onChange={amount =>
              change({ confirmMurvelTransferAmount: amount }, `Update_MurvelTransferAmount_${amount}`)
            }
          />
        )}
        {features.hasSomeFlagsEnabled([nickSwitchFlag]) && drawAction(['confirmNickSwitch', tanTexts.nickSwitch])}
      </FlexCol>
    );
  },
);

/** A held arrow key is one change. */
const AMOUNT_WAIT_MS = 500;

interface AmountInputProps {
  amount: number;
  label: string;
  onChange: (amount: number) => void;
}

/** From which amount on a transfer of Murvels is confirmed. */
function AmountInput({ amount, label, onChange }: AmountInputProps) {
  const { id } = useComposedId('confirmed-amount');
  // The amount that is typed but not yet handed on. Undefined means that nothing is waiting and
  // the input shows `amount`.
  const [chosen, setChosen] = useState<number>();
  const save = useRef(() => {});
  // Replaced on every render, so that the timer and the unmount below use the newest amount and
  // callback although their effects were set up earlier.
  save.current = () => {
    if (chosen === undefined) return;
    // Emptied with the hand-over, so that a later unmount doesn't save the same amount again.
    setChosen(undefined);
    onChange(chosen);
  };
  // Each new amount clears the previous timer. Going from 10 to 11 and 12 within the wait saves 12
  // once, 500 ms after the last step.
  useEffect(() => {
    if (chosen === undefined) return;
    const timer = setTimeout(() => save.current(), AMOUNT_WAIT_MS);
    return () => clearTimeout(timer);
  }, [chosen]);
  // Saves a waiting amount when the input disappears early, for example when the settings are
  // closed or the checkbox for transfers is turned off. The empty dependency list limits this to
  // the unmount; the timer's own cleanup only cancels.
  useEffect(() => () => save.current(), []);
  return (
    <Box width={120} ml="xxlarge">
      <HiddenLabel id={id}>{label}</HiddenLabel>
      <NumberInput
        value={chosen ?? amount}
        onChange={({ value }) => value !== undefined && setChosen(value)}
        min={1}
        max={32_000}
        size="condensed"
        ariaLabelledBy={id}
      />
    </Box>
  );
}
