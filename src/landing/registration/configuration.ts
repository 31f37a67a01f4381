import type { RichTextNode } from '../common/render-rich-text.ts';
import type { PhoneVerifyBlock } from '../phone-verify/phone-verify-configuration.ts';
import type { RegistrationData } from './registration-store.ts';

/** What the editors decide about the registration: its steps, their order and conditions, every text and picture. */
export interface RegistrationConfiguration {
  logo: PictureRecord;
  legalNotice: RichTextNode;
  /** The footer's hint while the member answers by choosing. */
  SelectionLabel: string;
  nextButtonLabel: string;
  skipButtonLabel: string;
  acceptButtonLabel: string;
  declineButtonLabel: string;
  /** The last one is always shown. */
  steps: TopLevelStep[];
}

export type TopLevelStep = RegistrationStepBlock | ShowIfBlock;

export interface PictureRecord {
  /** Empty for no picture. */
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
  /** The pages of the question: whoever declines one sees the next. */
  blocks: { component: 'PromptContent'; prompts: Block[] }[];
}

export interface UploadPhotoInputBlock {
  component: 'UploadPhotoInput';
  minAgeToShow: string;
  title: string;
  titleUploaded: string;
  label: string;
  labelUploaded: string;
  /** With "{{fileName}}" in the place of the name. */
  errorWrongFile: string;
  placeholderImage: PictureRecord;
}

export interface FinishRegistrationBlock {
  component: 'FinishRegistration';
  loggingInLabel: string;
  /** For failures that another press may mend. */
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
  /** What choosing it answers. */
  id: string;
  label: string;
  image: PictureRecord;
  /** Shown while somebody points at the option. */
  motionImage: PictureRecord;
}

export type Validator = { errorMessage: string } & (
  | { component: 'Pattern'; pattern: string }
  | { component: 'MaxLength'; maxLength: string }
  | { component: 'Required' }
  | { component: 'MaxValue'; value: string }
);

export interface ErrorMessage {
  /** An error key of the service, or "OTHER" for all that have no text of their own. */
  key: string;
  text: RichTextNode;
}
