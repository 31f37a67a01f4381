const contentTypes: ReadonlySet<string> = new Set(['text/plain', 'application/octet-stream', '']);

/** Fails where the snap server can't be reached: only its own answer tells anything about the snap. */
async function ask(url: string): Promise<Response> {
  const answer = await fetch(url);
  if (answer.status >= 500) throw new Error(`The snap server has answered with ${answer.status}`);
  return answer;
}

/** Whether the snap can still be seen. */
export async function isSnapAvailable(url: string): Promise<boolean> {
  const answer = await ask(`${url}&checkOnly=true`);
  return (await answer.text()).startsWith('OK|');
}

/** The enciphered picture, or nothing when the service has answered with something else. */
export async function downloadSnap(url: string): Promise<ArrayBuffer | undefined> {
  const content = await (await ask(url)).blob();
  return contentTypes.has(content.type) ? content.arrayBuffer() : undefined;
}
