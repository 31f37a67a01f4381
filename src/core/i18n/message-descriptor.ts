import type { MessageValues } from './message-formatter.ts';

interface MessageDeclaration {
  readonly id: string;
  /** The English text in ICU message syntax, for when no catalog has the id. */
  readonly defaultFormat?: string;
}

interface Formatter {
  format(descriptor: MessageDescriptor, values?: MessageValues): string;
}

/** A text that members see. There is one descriptor for each id, so descriptors compare by identity. */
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

/** The first declaration of an id fixes its default. */
export function declareMessage(declaration: MessageDeclaration): MessageDescriptor {
  let descriptor = descriptors.get(declaration.id);
  if (!descriptor) {
    descriptor = new MessageDescriptor(declaration);
    descriptors.set(declaration.id, descriptor);
  }
  return descriptor;
}
