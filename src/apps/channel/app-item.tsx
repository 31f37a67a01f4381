import { useService } from '#core/container/container-context.ts';
import { namedObserver } from '#core/container/named-observer.ts';
import { createLateComponent } from '#core/modules/late-component.tsx';
import { $NativeWebViewService } from '#shell/service-ids.ts';
import type { AppInstance } from '../bridge/app-instance.ts';
import { AppsWebview } from '../frame/apps-webview.tsx';
import { UserContentLine } from '../frame/user-content-line.tsx';
import type { ChannelAppDrawerModel } from './channel-app-drawer-model.ts';
import { activeAppScale, pageOfApp } from './drawer-geometry.ts';

interface AppItemProps {
  drawer: ChannelAppDrawerModel;
  app: AppInstance;
  /** -1 for apps to the left of the active app, 1 for those to its right. */
  place: number;
}

/** Used on phones whose native shell draws the apps. */
const NativeAppsWebview = createLateComponent(
  async () => (await import('../native/native-apps-webview.tsx')).NativeAppsWebview,
);

/** One app in the drawer. */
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
      <div style={{ position: 'relative', height: page.height }}>
        {/* One box for both kinds: an app may change its kind while it runs, and a new box would reload its page */}
        <div className={`Mur-AppBox ${app.displayType}`} style={boxStyle}>
          {!isNative && <AppsWebview appInstance={app} />}
          {isNative && drawer.pageHeight > 0 && <NativeAppsWebview app={app} size={size} scale={scale} />}
        </div>
      </div>
    </div>
  );
});
