import { useService } from '#core/container/container-context.ts';
import { namedObserver } from '#core/container/named-observer.ts';
import { createLateComponent } from '#core/modules/late-component.tsx';
import { $NativeWebViewService } from '#shell/service-ids.ts';
import { KeyboardAvoidance } from '#ui/layout/keyboard-avoidance.tsx';
import type { AppInstance } from '../bridge/app-instance.ts';
import { AppsWebview } from '../frame/apps-webview.tsx';
import { UserContentLine } from '../frame/user-content-line.tsx';
import type { ChannelAppDrawerModel } from './channel-app-drawer-model.ts';
import { activeAppScale, pageOfApp } from './drawer-geometry.ts';

interface AppItemProps {
  drawer: ChannelAppDrawerModel;
  app: AppInstance;
  /** -1 to the left of the app that is played, 1 to its right. */
  place: number;
}

/** On some phones the system draws the apps itself. */
const NativeAppsWebview = createLateComponent(
  async () => (await import('../native/native-apps-webview.tsx')).NativeAppsWebview,
);

/** The page of one app in the drawer. */
export const AppItem = namedObserver('AppItem', ({ drawer, app, place }: AppItemProps) => {
  const { isEnabled: isNative } = useService($NativeWebViewService);
  const isScaled = app.displayType === 'scaled';
  const page = pageOfApp(app, drawer.page);
  const size = isScaled ? { width: app.displayWidth, height: app.displayHeight } : page;
  const scale = isScaled ? activeAppScale(app, page) : 1;
  const boxStyle = isScaled ? { ...size, transform: `translate(-50%, -50%) scale(${scale})` } : undefined;
  return (
    <div className="Mur-AppPage" style={{ transform: `translateX(${place * 100}%)` }} inert={place !== 0}>
      {app.isUserApp && <UserContentLine />}
      <KeyboardAvoidance type="shrink" enabled={drawer.state === 'full'} style={{ position: 'relative' }}>
        {/* an app may change its kind while it is played: one box for both, or its page would load again */}
        <div className={`Mur-AppBox ${app.displayType}`} style={boxStyle}>
          {!isNative && <AppsWebview appInstance={app} />}
          {isNative && drawer.pageHeight > 0 && <NativeAppsWebview app={app} size={size} scale={scale} />}
        </div>
      </KeyboardAvoidance>
    </div>
  );
});
