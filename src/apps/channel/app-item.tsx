import type { CSSProperties } from 'react';
import { namedObserver } from '#core/container/named-observer.ts';
import { KeyboardAvoidance } from '#ui/layout/keyboard-avoidance.tsx';
import type { AppInstance } from '../bridge/app-instance.ts';
import { AppsWebview } from '../frame/apps-webview.tsx';
import type { ChannelAppDrawerModel } from './channel-app-drawer-model.ts';
import { activeAppScale } from './drawer-geometry.ts';

interface AppItemProps {
  drawer: ChannelAppDrawerModel;
  app: AppInstance;
  /** -1 to the left of the app that is played, 1 to its right. */
  place: number;
}

/** The page of one app in the drawer. */
export const AppItem = namedObserver('AppItem', ({ drawer, app, place }: AppItemProps) => (
  <div className="Mur-AppPage" style={{ transform: `translateX(${place * 100}%)` }} inert={place !== 0}>
    <KeyboardAvoidance type="shrink" enabled={drawer.state === 'full'} style={{ position: 'relative' }}>
      {/* an app may change its kind while it is played: one box for both, or its page would load again */}
      <div className={`Mur-AppBox ${app.displayType}`} style={getBoxStyle(app, drawer)}>
        <AppsWebview appInstance={app} />
      </div>
    </KeyboardAvoidance>
  </div>
));

function getBoxStyle(app: AppInstance, { page }: ChannelAppDrawerModel): CSSProperties | undefined {
  if (app.displayType === 'fill') return undefined;
  const { displayWidth: width, displayHeight: height } = app;
  return { width, height, transform: `translate(-50%, -50%) scale(${activeAppScale(app, page)})` };
}
