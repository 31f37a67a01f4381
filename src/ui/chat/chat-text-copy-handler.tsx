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

/** Whoever copies a whole message also copies who wrote it. */
export function ChatTextCopyHandler({ prefix, children }: ChatTextCopyHandlerProps) {
  const copy = (event: ClipboardEvent<HTMLElement>) => {
    const selection = getSelection()?.toString() ?? '';
    if (!holdsWholeText(selection, event.currentTarget.textContent ?? '')) return;
    event.clipboardData.setData('text/plain', prefix + selection);
    event.preventDefault();
  };
  return <div onCopy={copy}>{children}</div>;
}
