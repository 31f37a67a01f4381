import type { MessageDescriptor } from '#core/i18n/message-descriptor.ts';

interface Picture {
  readonly source: string;
  readonly width: number;
  readonly height: number;
}

/** One page about something new. */
export interface InfoItem {
  /** Centred by default. */
  readonly image: Picture & { readonly position?: 'top' | 'bottom' };
  /** Laid over the picture's lower right corner. */
  readonly smile?: Picture;
  readonly bgImage?: { readonly source: string; readonly width?: string; readonly height?: string };
  readonly showConfetti?: boolean;
  readonly highlightText?: MessageDescriptor;
  readonly headlineText: MessageDescriptor;
  readonly descriptionText: MessageDescriptor;
}
