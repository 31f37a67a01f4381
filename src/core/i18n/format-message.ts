/*
 * Gives code without access to React or injected services the shared `I18n`. The container is
 * asked on each call, so nothing is looked up while modules load.
 */
import { getMv3Container } from '../container/app-container.ts';
import { $I18n } from '../service-ids.ts';
import type { I18n } from './i18n.ts';
import type { MessageDescriptor } from './message-descriptor.ts';
import type { MessageValues } from './message-formatter.ts';

export const getI18n = (): I18n => getMv3Container().getService($I18n);

/** Formats a text outside of components and services. */
export function formatMessage(descriptor: MessageDescriptor, values?: MessageValues): string {
  return getI18n().format(descriptor, values);
}
