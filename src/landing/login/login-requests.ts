import { statusOrigin } from '#shared/deployment.ts';
import { postForm } from '../common/post-form.ts';
import type { LoginAnswer } from './login-answer.ts';

/** A notice about a known disruption of the service. */
export interface ServiceStatus {
  statusText: string;
  /** In ms since 1970. */
  validUntil?: number;
}

export function requestLoginCheck(fields: { nick: string; pwd: string }): Promise<LoginAnswer> {
  return postForm('/logincheck.html', fields);
}

export async function fetchServiceStatus(): Promise<ServiceStatus> {
  const response = await fetch(`${statusOrigin}/status.json`);
  return response.json();
}
