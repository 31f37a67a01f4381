import { Button } from '../common/button.tsx';
import { RichTextRender } from '../common/rich-text.tsx';
import { Text } from '../common/text.tsx';
import { useCell } from '../common/use-cell.ts';
import type { RegistrationConfiguration } from './configuration.ts';
import { ignoreSecondClick } from './ignore-second-click.ts';
import { registrationWizard } from './wizard.ts';
import './wizard-footer.css';

interface WizardFooterProps {
  data: RegistrationConfiguration;
  alwaysShowLegalNoticeOnFirstStep?: boolean;
}

/** The footer with the buttons and the progress bar. */
export function WizardFooter({ data, alwaysShowLegalNoticeOnFirstStep = false }: WizardFooterProps) {
  const stepIndex = useCell(registrationWizard.currentStepIndex);
  const mode = useCell(registrationWizard.mode);
  const hasProgressBar = mode !== 'Final' && mode !== 'NextButtonWithoutProgressBar';
  const isFirstStep = stepIndex === 0 && mode !== 'Final';
  return (
    <div class={`wizard-footer ${mode}`}>
      {hasProgressBar ? (
        <div class="wizard-progress">
          <div style={{ width: `${progressPercent(stepIndex + 1, data.steps.length)}%` }} />
        </div>
      ) : (
        <div class="wizard-separator" />
      )}
      <div class={`wizard-controls ${isFirstStep ? 'first-step' : ''}`} onClickCapture={ignoreSecondClick}>
        {isFirstStep && (
          <RichTextRender
            className={`wizard-legal ${alwaysShowLegalNoticeOnFirstStep ? 'always' : ''}`}
            block={{ text: data.legalNotice }}
          />
        )}
        {!(isFirstStep && alwaysShowLegalNoticeOnFirstStep) && <Controls data={data} />}
      </div>
    </div>
  );
}

function Controls({ data }: { data: RegistrationConfiguration }) {
  const mode = useCell(registrationWizard.mode);
  switch (mode) {
    case 'InteractionInsideComponent':
      return (
        <Text state="secondary" italic>
          {data.SelectionLabel}
        </Text>
      );
    case 'NextButton':
    case 'NextButtonWithoutProgressBar':
      return <NextButton label={data.nextButtonLabel} />;
    case 'WithDeclineButton':
      return (
        <>
          <Button type="secondary" htmlType="button" onClick={registrationWizard.decline}>
            {data.declineButtonLabel}
          </Button>
          <Button htmlType="button" onClick={registrationWizard.accept}>
            {data.acceptButtonLabel}
          </Button>
        </>
      );
    case 'Skippable':
      return (
        <button type="button" class="text-button" onClick={registrationWizard.nextStep}>
          <Text state="secondary" hoverUnderline>
            {data.skipButtonLabel}
          </Text>
        </button>
      );
    default:
      return null;
  }
}

function NextButton({ label }: { label: string }) {
  const ownLabel = useCell(registrationWizard.nextButtonLabel);
  const isEnabled = useCell(registrationWizard.buttonEnabled);
  const isChecking = useCell(registrationWizard.isChecking);
  return (
    // biome-ignore lint/a11y/noStaticElementInteractions: this only keeps the focus in the field, so that an on-screen keyboard stays open.
    <div class="wizard-next" onMouseDown={event => event.preventDefault()}>
      <Button htmlType="button" disabled={!isEnabled} busy={isChecking} onClick={registrationWizard.nextStep}>
        {ownLabel ?? label}
      </Button>
    </div>
  );
}

/** Returns the width of the progress bar. It grows quickly at first and slowly near the end, to encourage newcomers. */
function progressPercent(stepNumber: number, stepCount: number): number {
  return stepNumber === 1 ? 10 : (Math.log(stepNumber) / Math.log(stepCount)) * 100;
}
