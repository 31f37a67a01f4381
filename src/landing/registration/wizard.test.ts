import { beforeEach, expect, it } from 'vitest';
import { registrationData } from '../content/registration.ts';
import { registrationStore } from './registration-store.ts';
import { registrationWizard as wizard } from './wizard.ts';

beforeEach(() => {
  registrationStore.init();
  wizard.init(registrationData);
  wizard.configFooter({ mode: 'NextButton' });
});

it.each([
  [15, ['U16DSGVOQuestion', 'FotoUploadQuestion', 'FinalQuestion']],
  [16, ['AGBQuestion', 'FotoUploadQuestion', 'FinalQuestion']],
  [18, ['AGBQuestion', 'FotoUploadQuestion', 'EroticChannelQuestion', 'FinalQuestion']],
])('shows the steps for a visitor aged %i, and stops at the last one', (age, steps) => {
  registrationStore.answer({ age });
  wizard.setStep(4);
  const seen = [...steps, 'one more press'].map(() => {
    wizard.next();
    return wizard.currentStepId();
  });
  expect(seen).toEqual([...steps, 'FinalQuestion']);
});

it('moves on only once when the button is pressed again while the service is being asked', async () => {
  const answers: (() => void)[] = [];
  const nextHandler = (advance: () => void) =>
    new Promise<void>(resolve =>
      answers.push(() => {
        advance();
        resolve();
      }),
    );
  wizard.configFooter({ mode: 'NextButton', nextHandler });
  const presses = [wizard.nextStep(), wizard.nextStep()];
  expect(answers).toHaveLength(1);
  answers[0]!();
  await Promise.all(presses);
  expect(wizard.currentStepIndex.value).toBe(1);

  const press = wizard.nextStep();
  wizard.configFooter({ mode: 'NextButton' }); // the visitor has gone back to another step
  answers[1]!();
  await press;
  expect(wizard.currentStepIndex.value).toBe(1);
});
