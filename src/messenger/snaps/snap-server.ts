const contentTypes: ReadonlySet<string> = new Set(['text/plain', 'application/octet-stream', '']);

/**
 * Rejects if the snap server can't be reached or has an internal error, because neither says anything about the snap.
 */
async function request(url: string): Promise<Response> {
  const answer = await fetch(url);
  if (answer.status >= 500) throw new Error(`The snap server has answered with ${answer.status}`);
  return answer;
}

/** Returns true if the snap can still be viewed. */
export async function isSnapAvailable(url: string): Promise<boolean> {
  const answer = await request(`${url}&checkOnly=true`);
  return (await answer.text()).startsWith('OK|');
}

/** Returns the encrypted picture. Undefined if the service has sent something else. */
export async function downloadSnap(url: string): Promise<ArrayBuffer | undefined> {
  const content = await (await request(url)).blob();
  return contentTypes.has(content.type) ? content.arrayBuffer() : undefined;
}
