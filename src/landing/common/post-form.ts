import { selectServerSet } from './server-sets.ts';

const TIME_LIMIT_MS = 30_000;

/**
 * Posts a form to the service and returns its JSON answer, whatever the HTTP status: the answer's fields indicate
 * success or failure. Rejects if the request fails, isn't answered within 30 s, or if the answer isn't JSON.
 */
export async function postForm<Answer>(
  path: string,
  fields: Record<string, unknown>,
  base = selectServerSet().RegistrationServer,
): Promise<Answer> {
  const form = new URLSearchParams();
  for (const [name, value] of Object.entries({ ...fields, resultAsJSON: true, isAjax: true })) {
    form.set(name, typeof value === 'object' ? JSON.stringify(value) : String(value));
  }
  const response = await fetch(base + path, {
    method: 'POST',
    headers: { Accept: 'application/json', 'X-Requested-With': 'XMLHttpRequest' },
    body: form,
    signal: AbortSignal.timeout(TIME_LIMIT_MS),
  });
  return response.json();
}
