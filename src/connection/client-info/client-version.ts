import { BuildInfo } from '#core/environment/build-info.ts';

export class ClientVersion {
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
