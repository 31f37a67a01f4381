import { useEffect, useState } from 'react';
import { useService } from '../container/container-context.ts';
import { observeEffect } from '../container/reactions.ts';
import { isIosPlatform } from '../environment/platform.ts';
import { $Environment } from '../service-ids.ts';
import { getNativeShell } from './current-shell.ts';

let fontScale = 1;

/** Returns the factor by which the member has enlarged texts in the settings of iOS. 1 on other systems. */
export async function loadFontScale(): Promise<number> {
  if (isIosPlatform()) fontScale = await getNativeShell().textZoom.getPreferred();
  return fontScale;
}

/**
 * Returns the current text size factor. It is read again when the client comes to the foreground, because it can only
 * change in the meantime.
 */
export function useFontScale(): number {
  const environment = useService($Environment);
  const [scale, setScale] = useState(fontScale);
  useEffect(() => {
    if (!isIosPlatform()) return;
    return observeEffect({ name: 'Update font scale' }, () => {
      if (environment.hasFocus) loadFontScale().then(setScale);
    });
  }, [environment]);
  return scale;
}
