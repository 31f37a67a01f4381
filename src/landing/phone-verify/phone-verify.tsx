/*
 * Chooses the phone verification screen by the status in the shared phoneVerifyStore. PhoneVerify
 * subscribes to the store's state, so a change of status there swaps the screen.
 */
import { useState } from 'preact/hooks';
import { useCell } from '../common/use-cell.ts';
import { PhoneNumberInput } from './phone-number-input-screen.tsx';
import type { PhoneVerifyBlock } from './phone-verify-configuration.ts';
import { PhoneVerifyError } from './phone-verify-error-screen.tsx';
import { phoneVerifyStore } from './phone-verify-store.ts';
import { PhoneVerifySuccess } from './phone-verify-success-screen.tsx';
import { PinInput } from './pin-input-screen.tsx';
import './phone-verify.css';

/** Asks newcomers to verify a mobile phone number. */
export default function PhoneVerify({ block }: { block: PhoneVerifyBlock }) {
  // Preact calls init as the state initializer: on the first render only, and before the state is
  // read below.
  useState(phoneVerifyStore.init);
  const { status } = useCell(phoneVerifyStore.state);
  switch (status) {
    case 'ENTER_PHONE_NUMBER':
      return <PhoneNumberInput block={block.PhoneNumberInput[0]} />;
    case 'ENTER_PIN':
      return <PinInput block={block.PinInput[0]} />;
    case 'SUCCESS':
      return <PhoneVerifySuccess block={block.PhoneVerifySuccess[0]} />;
    // Any status without a case of its own ends here.
    default:
      return <PhoneVerifyError errorMessages={block.PhoneVerifyError} phoneVerifyBlok={block} />;
  }
}
