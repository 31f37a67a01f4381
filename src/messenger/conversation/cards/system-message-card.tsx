import type { Message } from '../../cache/records.ts';

export interface SystemMessageCardProps {
  message: Message;
  isOwn: boolean;
}

/** A notice of the service, which only the member sees. */
export function SystemMessageCard(_props: SystemMessageCardProps) {
  return null;
}
