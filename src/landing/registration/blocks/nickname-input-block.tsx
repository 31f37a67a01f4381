/*
 * Asks for a nickname and has it checked before the wizard moves on. The text lives in
 * registrationStore, while the last refusal is component state that each change clears. The Next
 * button runs nextHandler, which either advances or sets a refusal with its message and
 * suggestions. Taking a suggestion stores it and moves on directly, without passing through
 * nextHandler.
 */
import { useState } from 'preact/hooks';
import { Input } from '../../common/input.tsx';
import { RichTextRender } from '../../common/rich-text.tsx';
import { Text } from '../../common/text.tsx';
import { useCell } from '../../common/use-cell.ts';
import type { BlockProps } from '../block-props.ts';
import type { NicknameInputBlock } from '../configuration.ts';
import { findErrorMessage } from '../error-message.ts';
import { registrationAnalytics } from '../funnel.ts';
import { IconRow } from '../icon-row.tsx';
import { registrationStore } from '../registration-store.ts';
import { checkNickname } from '../submission.ts';
import { useFooter } from '../use-footer.ts';
import { useIsCurrentStep } from '../use-is-current-step.ts';
import { useNextEnabled } from '../use-next-enabled.ts';
import { validateField } from '../validate-field.ts';
import { registrationWizard } from '../wizard.ts';
import './nickname-input-block.css';

interface Refusal {
  key: string;
  suggestions: string[];
}

/** Shown if the service couldn't be reached, so that it is unknown whether the nickname is free. */
const notChecked: Refusal = { key: 'NOT_CHECKED', suggestions: [] };

/** Asks the service whether the nickname is free, and shows its suggestions otherwise. */
export function NicknameInput({ block }: BlockProps<NicknameInputBlock>) {
  const { nickname = '' } = useCell(registrationStore.data);
  const [refusal, setRefusal] = useState<Refusal>();
  const error = validateField(block.validators, nickname);
  const message = refusal && findErrorMessage(refusal.key, block.errorMessages);
  // Compared by identity: notChecked shows its message but leaves the Next button enabled, so the
  // same nickname can be tried again. A real refusal disables the button until the text changes.
  const isRefused = refusal && refusal !== notChecked;

  const isCurrentStep = useIsCurrentStep();
  useFooter({
    mode: 'NextButton',
    async nextHandler(advance) {
      const checkedNickname = currentNickname();
      // A failed request is logged and becomes undefined, which ends as notChecked below.
      const answer = await checkNickname({ nick: checkedNickname }).catch(console.error);
      // The visitor may have typed on or left the step during the request. If "sun" was checked
      // and the field now holds "sunny", the answer is dropped.
      if (checkedNickname !== currentNickname() || !isCurrentStep()) return;
      if (answer?.FormData && !answer.FormData.errors) return advance();
      const { error: key, suggestions = [] } = answer?.FormData?.errors?.nick ?? {};
      // Also reached if the answer has errors but none for the nickname.
      if (!key) return setRefusal(notChecked);
      setRefusal({ key, suggestions });
      registrationAnalytics.log('NicknameTakenQuestion_Shown');
      // Taking the focus off the field closes an on-screen keyboard, which could cover the
      // suggestions.
      if (document.activeElement instanceof HTMLElement) document.activeElement.blur();
    },
  });
  useNextEnabled(!error && !isRefused && nickname !== '');

  function change(wanted: string) {
    setRefusal(undefined);
    registrationStore.answer({ nickname: wanted });
  }

  function take(suggestion: string) {
    change(suggestion);
    registrationAnalytics.log('NicknameTakenQuestion_Completed');
    registrationWizard.nextStep();
  }

  return (
    <>
      <IconRow icon={block.icon}>
        <Input
          value={nickname}
          placeholder={block.label}
          label={block.label}
          autoComplete="username"
          autoCapitalize="words"
          spellcheck={false}
          autoFocus
          error={error ?? isRefused}
          onInput={event => change(event.currentTarget.value)}
        />
      </IconRow>
      {message && (
        <Text type="body2" as="div">
          <RichTextRender block={{ text: message }} />
        </Text>
      )}
      {refusal && refusal.suggestions.length > 0 && (
        <div class="nickname-suggestions">
          {refusal.suggestions.map(suggestion => (
            <button type="button" key={suggestion} onClick={() => take(suggestion)}>
              {suggestion}
            </button>
          ))}
        </div>
      )}
    </>
  );
}

/**
 * Reads the store directly, because the nickname variable of the component belongs to one render
 * and would be outdated after the request.
 */
function currentNickname() {
  return registrationStore.data.value.nickname ?? '';
}
