import { observableRef } from 'mobx';
import { runNamedAction } from '#core/container/reactions.ts';
import { BuildInfo } from '#core/environment/build-info.ts';
import type { Environment } from '#core/environment/environment.ts';
import { Deferred } from '#core/foundation/deferred.ts';
import type { NativeShell, ShellPlatform } from '#core/native/native-shell.ts';
import { $Environment, $NativeShell } from '#core/service-ids.ts';
import type { ClientState, OsType, SessionInfo } from '../schema.generated.ts';
import { ActivityTracker } from './activity-tracker.ts';

class ClientVersion {
  readonly major: number;
  readonly minor: number;
  readonly patch: number;
  readonly gitRevision: string = BuildInfo.gitRevision;

  constructor() {
    const [major = 0, minor = 0, patch = 0] = BuildInfo.version.split('.').map(part => Number.parseInt(part, 10));
    this.major = major;
    this.minor = minor;
    this.patch = patch;
  }

  toString(): string {
    return `${this.major}.${this.minor}.${this.patch} (${this.gitRevision.slice(0, 8)})`;
  }
}

interface OsInfo {
  readonly type: 'android' | 'ios' | 'unknown';
  readonly version: string;
}

/** Information about the client and its device, for the service and for screens. */
interface ClientInfo {
  readonly deviceIdentifiers: readonly string[];
  readonly version: ClientVersion;
  readonly osInfo: Deferred<OsInfo>;
  readonly platform: ShellPlatform;
}

const osTypes: Record<OsInfo['type'], OsType> = { android: 'Android', ios: 'Ios', unknown: 'Unknown' };

/** Provides information about the client, and whether the member is using it. */
export class ClientInfoStore {
  static readonly inject = [$NativeShell, $Environment] as const;

  @observableRef accessor clientInfo: ClientInfo | undefined;

  private readonly activity = new ActivityTracker();
  private readonly osInfo = new Deferred<OsInfo>();
  private creation: Promise<ClientInfo> | undefined;
  private lastState: ClientState | undefined;

  constructor(
    private readonly shell: NativeShell,
    private readonly environment: Environment,
  ) {
    const type = shell.platform === 'web' ? 'unknown' : shell.platform;
    shell.device.getInfo().then(({ osVersion }) => this.osInfo.resolve({ type, version: osVersion }));
  }

  get clientVersion(): ClientVersion {
    return this.clientInfo?.version ?? new ClientVersion();
  }

  getOrCreateClientInfo(): Promise<ClientInfo> {
    this.creation ??= this.createClientInfo();
    return this.creation;
  }

  /** Returns the data that is sent with every renewal of the session. */
  async createSessionInfo(): Promise<SessionInfo> {
    const { version, platform, deviceIdentifiers } = await this.getOrCreateClientInfo();
    const [os, device, clientState] = await Promise.all([
      this.osInfo.promise,
      this.shell.device.getInfo(),
      this.getClientState(),
    ]);
    const { major, minor, patch, gitRevision } = version;
    return {
      type: 'Mv3GraphQl',
      clientVersion: { major, minor, patch, buildInfo: gitRevision },
      platform: platform === 'web' ? 'Web' : 'Native',
      osInfo: { type: osTypes[os.type], version: os.version },
      deviceInfo: { manufacturer: device.manufacturer ?? 'unknown', model: device.model ?? 'unknown' },
      deviceIdentifiers: [...deviceIdentifiers],
      clientState,
    };
  }

  /**
   * Returns the current state of the client. Returning to the client counts as activity, even before the member presses
   * anything.
   */
  async getClientState(): Promise<ClientState> {
    const isActive = await this.shell.app.isActive();
    if (isActive && this.lastState === 'Background') this.activity.reportActivity();
    this.lastState = !isActive ? 'Background' : this.activity.isIdle ? 'Inactive' : 'Active';
    return this.lastState;
  }

  /** Must be called for activity that the page can't detect, such as a press inside an app's `<iframe>`. */
  reportUserActivity(): void {
    this.activity.reportActivity();
  }

  private async createClientInfo(): Promise<ClientInfo> {
    const { messengerSystemAppInterface: desktopHost } = this.environment;
    const clientInfo: ClientInfo = {
      deviceIdentifiers: desktopHost?.client.pageData.deviceIdentifiers ?? [await this.shell.device.getId()],
      version: new ClientVersion(),
      osInfo: this.osInfo,
      platform: this.shell.platform,
    };
    runNamedAction('Set client info', () => {
      this.clientInfo = clientInfo;
    });
    return clientInfo;
  }
}
