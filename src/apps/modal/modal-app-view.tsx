import { useEffect } from 'react';
import { useService } from '#core/container/container-context.ts';
import { $ViewService } from '#shell/service-ids.ts';
import { appViewId } from '../service-ids.ts';

/** An app that isn't running any more, as after a reload, leaves no window behind. */
export function ModalAppView() {
  const views = useService($ViewService);
  useEffect(() => views.closeView(appViewId), [views]);
  return null;
}
