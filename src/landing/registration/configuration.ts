import type { RichTextNode } from '../common/render-rich-text.ts';
import type { PhoneVerifyBlock } from '../phone-verify/phone-verify-configuration.ts';
import type { RegistrationData } from './registration-store.ts';

/**
 * The configuration of the registration, written by the site's editors: the steps with their order and conditions, all
 * texts and pictures.
 */
export interface RegistrationConfiguration {
  logo: PictureRecord;
  legalNotice: RichTextNode;
  /** The footer's hint for steps that are answered by choosing an option. */
  SelectionLabel: string;
  nextButtonLabel: string;
  skipButtonLabel: string;
  acceptButtonLabel: string;
  declineButtonLabel: string;
  /** The last step is shown at the end of every registration. */
  steps: TopLevelStep[];
}

export type TopLevelStep = RegistrationStepBlock | ShowIfBlock;

export interface PictureRecord {
  /** Empty if there is no picture. */
  filename: string;
}

export interface RegistrationStepBlock {
  component: 'RegistrationStep';
  id: string;
  blocks: Block[];
}

export interface ShowIfBlock {
  component: 'ShowIf';
  Variable: keyof RegistrationData;
  Operator: ShowIfOperator;
  value: string;
  blocks: Block[];
}

export type ShowIfOperator = 'EQUALS' | 'LARGER_THAN' | 'SMALLER_THAN';

export interface AbTestBlock {
  component: 'AbTest';
  showOnBranch: string;
  blocks: Block[];
}

export interface ContentBlock {
  component: 'Content';
  text: RichTextNode;
}

export interface NicknameInputBlock {
  component: 'NicknameInput';
  icon?: PictureRecord;
  label: string;
  validators: Validator[];
  errorMessages: ErrorMessage[];
}

export interface PasswordInputBlock {
  component: 'PasswordInput';
  label: string;
  validators: Validator[];
}

export interface AgeInputBlock {
  component: 'AgeInput';
  icon?: PictureRecord;
  label: string;
  validators: Validator[];
}

export interface GenderInputBlock {
  component: 'GenderInput';
  options: SelectionOption[];
  binaryOptions: SelectionOption[];
  titleInitialSelection: string;
  titleNonBinarySelection: string;
  binaryOptionFooter?: RichTextNode;
}

export interface InterestInputBlock {
  component: 'InterestInput';
  options: SelectionOption[];
}

export interface EroticChannelInputBlock {
  component: 'EroticChannelInput';
  options: SelectionOption[];
}

export interface PromptBlock {
  component: 'Prompt';
  /** The pages of the question. Declining one leads to the next. */
  blocks: { component: 'PromptContent'; prompts: Block[] }[];
}

export interface UploadPhotoInputBlock {
  component: 'UploadPhotoInput';
  minAgeToShow: string;
  title: string;
  titleUploaded: string;
  label: string;
  labelUploaded: string;
  /** Contains "{{fileName}}" as a placeholder. */
  errorWrongFile: string;
  placeholderImage: PictureRecord;
}

export interface FinishRegistrationBlock {
  component: 'FinishRegistration';
  loggingInLabel: string;
  /** The label of the button for errors that allow a second try. */
  tryAgainLabel: string;
  errorImage: PictureRecord;
  errorMessages: ErrorMessage[];
  phoneVerify: [PhoneVerifyBlock];
}

export type Block =
  | RegistrationStepBlock
  | ShowIfBlock
  | AbTestBlock
  | ContentBlock
  | NicknameInputBlock
  | PasswordInputBlock
  | AgeInputBlock
  | GenderInputBlock
  | InterestInputBlock
  | EroticChannelInputBlock
  | PromptBlock
  | UploadPhotoInputBlock
  | FinishRegistrationBlock;

export interface SelectionOption {
  /** The value that is stored when the option is chosen. */
  id: string;
  label: string;
  image: PictureRecord;
  /** Shown while the pointer is over the option. */
  motionImage: PictureRecord;
}

export type Validator = { errorMessage: string } & (
  | { component: 'Pattern'; pattern: string }
  | { component: 'MaxLength'; maxLength: string }
  | { component: 'Required' }
  | { component: 'MaxValue'; value: string }
);

export interface ErrorMessage {
  /** An error key of the service, or "OTHER" for all errors without their own text. */
  key: string;
  text: RichTextNode;
}
