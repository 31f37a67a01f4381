const contentTypes: ReadonlySet<string> = new Set(['text/plain', 'application/octet-stream', '']);

/** Whether the snap can still be seen. An answer that can't be had counts as a no. */
export async function isSnapAvailable(url: string): Promise<boolean> {
  try {
    const answer = await fetch(`${url}&checkOnly=true`);
    return (await answer.text()).startsWith('OK|');
  } catch {
    return false;
  }
}

/** The enciphered picture, or nothing when the service has answered with something else. */
export async function downloadSnap(url: string): Promise<ArrayBuffer | undefined> {
  const content = await (await fetch(url)).blob();
  return contentTypes.has(content.type) ? content.arrayBuffer() : undefined;
}
