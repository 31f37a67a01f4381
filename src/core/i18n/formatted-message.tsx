/*
 * Renders a text whose values may be React elements. `I18n` gives back a tree of strings, objects
 * and sequences, which `toNode` converts recursively to React nodes.
 */
import { createElement, Fragment, type ReactNode } from 'react';
import { useService } from '../container/container-context.ts';
import { namedObserver } from '../container/named-observer.ts';
import { $I18n } from '../service-ids.ts';
import type { MessageDescriptor } from './message-descriptor.ts';
import type { MessageValues, StructuredMessage } from './message-formatter.ts';

interface FormattedMessageProps {
  readonly id: MessageDescriptor;
  readonly values?: MessageValues;
}

function FormattedMessageView({ id, values }: FormattedMessageProps) {
  return toNode(useService($I18n).formatStructured(id, values));
}

/** A text in the member's language. Its values may be elements. */
export const FormattedMessage = namedObserver('FormattedMessage', FormattedMessageView);

function toNode(message: StructuredMessage): ReactNode {
  switch (message.kind) {
    case 'text':
      return message.value;
    case 'object':
      return message.data as ReactNode;
    case 'sequence':
      // The items are passed as separate children rather than as an array, so React doesn't ask
      // for keys.
      return createElement(Fragment, null, ...message.items.map(toNode));
  }
}
