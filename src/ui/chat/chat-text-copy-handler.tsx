import type { ClipboardEvent, ReactNode } from 'react';

const withoutWhitespace = (text: string) => text.replace(/\s+/g, '');

/**
 * Whether the selected text includes the whole message. Whitespace is ignored: a selection has line breaks between
 * blocks, the text hasn't.
 */
export function holdsWholeText(selection: string, text: string): boolean {
  return /\S/.test(text) && withoutWhitespace(selection).startsWith(withoutWhitespace(text));
}

interface ChatTextCopyHandlerProps {
  /** Author and time, put in front of the copied text. */
  prefix: string;
  children?: ReactNode;
}

/**
 * Class for text in a message that isn't part of what its author has written, such as the time. It can't be selected.
 */
export const notMessageText = 'Mur-NotMessageText';

/** Returns the text as browsers select it, without the words of pictures and with them. Only Firefox includes them. */
function readMessageTexts(message: HTMLElement): readonly string[] {
  const copy = message.cloneNode(true) as HTMLElement;
  for (const part of copy.querySelectorAll(`.${notMessageText}`)) part.remove();
  const text = copy.textContent;
  for (const picture of copy.querySelectorAll('img')) picture.replaceWith(picture.alt);
  return [text, copy.textContent];
}

/** Adds `prefix` to the clipboard when a member copies a whole message. */
export function ChatTextCopyHandler({ prefix, children }: ChatTextCopyHandlerProps) {
  const copy = (event: ClipboardEvent<HTMLElement>) => {
    const selection = getSelection()?.toString() ?? '';
    if (!readMessageTexts(event.currentTarget).some(text => holdsWholeText(selection, text))) return;
    event.clipboardData.setData('text/plain', prefix + selection);
    event.preventDefault();
  };
  return <div onCopy={copy}>{children}</div>;
}
