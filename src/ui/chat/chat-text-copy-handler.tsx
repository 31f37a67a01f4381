import type { ClipboardEvent, ReactNode } from 'react';

const withoutBlanks = (text: string) => text.replace(/\s+/g, '');

/** Line breaks between blocks stand in a selection only, so blanks don't count. */
export function holdsWholeText(selection: string, text: string): boolean {
  return /\S/.test(text) && withoutBlanks(selection).startsWith(withoutBlanks(text));
}

interface ChatTextCopyHandlerProps {
  /** Says who wrote the message, and when. */
  prefix: string;
  children?: ReactNode;
}

/** The class of what stands beside the words of a message, such as its time. It can't be selected. */
export const besideWords = 'Mur-BesideWords';

function readWords(message: HTMLElement): string {
  const copy = message.cloneNode(true) as HTMLElement;
  for (const part of copy.querySelectorAll(`.${besideWords}`)) part.remove();
  return copy.textContent ?? '';
}

/** A member who copies a whole message also copies who wrote it. */
export function ChatTextCopyHandler({ prefix, children }: ChatTextCopyHandlerProps) {
  const copy = (event: ClipboardEvent<HTMLElement>) => {
    const selection = getSelection()?.toString() ?? '';
    if (!holdsWholeText(selection, readWords(event.currentTarget))) return;
    event.clipboardData.setData('text/plain', prefix + selection);
    event.preventDefault();
  };
  return <div onCopy={copy}>{children}</div>;
}
