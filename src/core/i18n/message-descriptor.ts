import type { MessageValues } from './message-formatter.ts';

interface MessageDeclaration {
  readonly id: string;
  /** The English text in ICU message syntax. Used if no catalog contains the id. */
  readonly defaultFormat?: string;
}

interface Formatter {
  format(descriptor: MessageDescriptor, values?: MessageValues): string;
}

/** Identifies a text. There is only one descriptor for each id, so descriptors can be compared by identity. */
export class MessageDescriptor {
  readonly id: string;
  readonly defaultFormat: string | undefined;

  constructor({ id, defaultFormat }: MessageDeclaration) {
    this.id = id;
    this.defaultFormat = defaultFormat;
  }

  format(i18n: Formatter, values?: MessageValues): string {
    return i18n.format(this, values);
  }
}

const descriptors = new Map<string, MessageDescriptor>();

/** Declares a text. If the id has already been declared, the first default text is kept. */
export function declareMessage(declaration: MessageDeclaration): MessageDescriptor {
  let descriptor = descriptors.get(declaration.id);
  if (!descriptor) {
    descriptor = new MessageDescriptor(declaration);
    descriptors.set(declaration.id, descriptor);
  }
  return descriptor;
}
