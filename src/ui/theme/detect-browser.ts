/**
 * Reads a browser's name and major version from the user agent, once at load, to decide whether
 * boxes can use `gap`.
 */
interface Browser {
  readonly name: string;
  readonly version: number;
}

export function detectBrowser(userAgent: string, fallbackName = ''): Browser {
  const [, found = fallbackName, number] =
    /(opera|chrome|safari|firefox|msie|trident(?=\/))\/?\s*(\d+)/i.exec(userAgent) ?? [];
  if (/trident/i.test(found)) {
    return { name: 'IE', version: Number(/\brv[ :]+(\d+)/.exec(userAgent)?.[1]) };
  }
  const opera = /chrome/i.test(found) && /\b(?:OPR|Edge)\/(\d+)/.exec(userAgent);
  if (opera) return { name: 'Opera', version: Number(opera[1]) };
  // `Version/` takes precedence over the number after the name: `Version/14.1 Safari/605` gives
  // 14, not 605.
  return { name: found, version: Number(/version\/(\d+)/i.exec(userAgent)?.[1] ?? number) };
}

const { name, version } = detectBrowser(globalThis.navigator?.userAgent ?? '');

/** Safari before 15 supports `gap` only in grids, so boxes use margins there. */
export const lacksFlexGap = name === 'Safari' && version < 15;
