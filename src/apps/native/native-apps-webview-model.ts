/*
 * Creates a native view for one app when the component mounts, then keeps both sides in step until
 * it is disposed. Events of the shell are filtered by the view's id and lead to the app's setup,
 * its message handler or the crash recovery. In the other direction, the app's messages, its size
 * and whether it is active go to the phone. The id arrives asynchronously, so the code has to cope
 * with the time before it is known.
 */
import { computedStruct, observableRef } from 'mobx';
import type { FirebaseAnalyticsService } from '#core/analytics/firebase-analytics-service.ts';
import { props } from '#core/container/dependencies.ts';
import { runNamedAction, watchTruthy, watchValue } from '#core/container/reactions.ts';
import { reportFailure } from '#core/failures/report-failure.ts';
import { Disposable } from '#core/foundation/disposable.ts';
import type { NativeShell } from '#core/native/native-shell.ts';
import { $FirebaseAnalyticsService, $NativeShell } from '#core/service-ids.ts';
import type { CommandService } from '#shell/commands/command-service.ts';
import type { NativeWebViewService } from '#shell/native/native-web-view-service.ts';
import type { OverlayService } from '#shell/overlays/overlay-service.ts';
import { $CommandService, $NativeWebViewService, $OverlayService } from '#shell/service-ids.ts';
import type { AppInstance } from '../bridge/app-instance.ts';
import type { AppContext } from '../frame/use-app-context.ts';
import { $ChannelAppViewer } from '../service-ids.ts';
import type { ChannelAppViewer } from '../viewers/channel-app-viewer.ts';
import { recoverCrashedApp } from './crash-recovery.ts';

export interface NativeAppsWebviewProps {
  app: AppInstance;
  /** The size for which the page is laid out, in px. The phone scales the result. */
  size: { readonly width: number; readonly height: number };
  scale: number;
}

interface NativeViewProps extends NativeAppsWebviewProps {
  context: AppContext;
  background: string;
}

/** Passes messages between an app and its native view. Disposing it removes the view. */
export class NativeAppsWebviewModel {
  /**
   * The container passes these in order, so the list must match the parameters of the constructor.
   */
  static readonly inject = [
    props,
    $NativeShell,
    $NativeWebViewService,
    $OverlayService,
    $ChannelAppViewer,
    $FirebaseAnalyticsService,
    $CommandService,
  ] as const;

  readonly dispose = Disposable.fn();

  /** A picture shown instead of the app while an overlay is open, which the native view would cover. */
  @observableRef accessor snapshot: string | undefined;

  /** Undefined until the phone has created the view. */
  private id: string | undefined;

  constructor(
    private readonly props: NativeViewProps,
    private readonly shell: NativeShell,
    private readonly nativeWebViews: NativeWebViewService,
    private readonly overlays: OverlayService,
    private readonly viewer: ChannelAppViewer,
    private readonly analytics: FirebaseAnalyticsService,
    private readonly commands: CommandService,
  ) {}

  componentDidMount(): void {
    const { analytics, commands, props, shell } = this;
    const { app } = props;
    const { webviews } = shell;
    // Wraps a handler so that it runs only for events of this view, since the shell reports those
    // of all views through the same channels. As long as the id is undefined, no event gets
    // through.
    const forOwnView =
      (react: (payload: string) => void) =>
      (id: string, payload = '') => {
        if (id === this.id) react(payload);
      };
    this.dispose.track([
      webviews.onLoad.sub(forOwnView(() => this.init())),
      webviews.onMessage.sub(forOwnView(payload => app.handleMessageEvent(payload))),
      webviews.onCrash.sub(forOwnView(() => recoverCrashedApp(app, { analytics, commands }))),
    ]);
    this.dispose.track(
      watchTruthy(
        { name: 'Take a snapshot of the app before an overlay covers it' },
        () => this.overlays.isAnyOverlayVisible,
        () => this.takeSnapshot(),
      ),
    );
    // The rest pattern leaves displayWidth and displayHeight in `size`, and the scale is passed on
    // its own.
    this.dispose.track(
      watchValue(
        { name: 'Update the size of the native view' },
        () => this.layout,
        ({ scale, ...size }) => this.nativeWebViews.updateSize({ appId: app.appId, ...size }, scale),
      ),
    );
    this.dispose.track(() => this.nativeWebViews.destroy(app));
    // Mounting can't wait for the phone, so a failure is caught here instead of ending as an
    // unhandled rejection.
    this.render().catch(error => reportFailure('An app has got no view of its own', error));
  }

  private async render(): Promise<void> {
    const { app, background, scale } = this.props;
    // The size is handed over as a function, so that it is read when it is needed and not fixed at
    // the time of mounting.
    const view = { appId: app.appId, getSize: () => this.props.size };
    const { id } = await this.nativeWebViews.render(app.getLoaderUrl(background), view, scale, this.state);
    this.id = id;
    // Another app may have become active while the phone was creating the view, so the state is
    // read and sent a second time.
    this.nativeWebViews.updateState(app, this.state);
  }

  private init(): void {
    const { app, context } = this.props;
    // This runs only for an event that carries the view's id, so the id is set by then. The
    // fallback to an empty string just satisfies the type.
    app.initWebview({ postMessage: text => void this.shell.webviews.send(this.id ?? '', text) }, context);
  }

  private async takeSnapshot(): Promise<void> {
    // Without an id the phone has no view yet of which it could take a picture.
    if (!this.id) return;
    const snapshot = await this.shell.webviews.getSnapshot(this.id);
    // After an await, the code no longer runs inside a MobX action, so the change needs one of its
    // own.
    runNamedAction('Show a picture of the app', () => {
      this.snapshot = snapshot;
    });
  }

  private get state() {
    // Compares the instances themselves, so another instance with the same app id doesn't count as
    // active.
    return this.viewer.activeApp === this.props.app ? 'active' : 'inactive';
  }

  /**
   * Compared by its values: a new size object with the same width and height doesn't trigger an
   * update of the native view.
   */
  @computedStruct private get layout() {
    const { size, scale } = this.props;
    return { displayWidth: size.width, displayHeight: size.height, scale };
  }
}
