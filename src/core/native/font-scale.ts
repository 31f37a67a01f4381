import { useEffect, useState } from 'react';
import { useService } from '../container/container-context.ts';
import { observeEffect } from '../container/reactions.ts';
import { isIosPlatform } from '../environment/platform.ts';
import { $Environment } from '../service-ids.ts';
import { getNativeShell } from './current-shell.ts';

let fontScale = 1;

/** The factor by which iOS members enlarge the texts of their whole system; 1 elsewhere. */
export async function loadFontScale(): Promise<number> {
  if (isIosPlatform()) fontScale = await getNativeShell().textZoom.getPreferred();
  return fontScale;
}

/** Follows the system's setting, which can only change while the member is elsewhere. */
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
