import type { EndpointId } from './endpoint-ids.ts';

export interface EndpointUrls {
  /** The community's web site. */
  readonly defaultOrigin: string;
  /** The folder of the members' profile pictures, with the slash at its end. */
  readonly profilePic: string;
  readonly login: string;
  readonly webSocket?: string;
  readonly channelList?: string;
  readonly chatServer: string;
  readonly photoServer: string;
  readonly registration: string;
  readonly graphQl: string;
  readonly graphQlSubscription: string;
}

/** One set of servers that a client can talk to. */
export class Endpoint {
  constructor(
    readonly id: EndpointId,
    readonly name: string,
    readonly urls: EndpointUrls,
    readonly supportEmail?: string,
  ) {}

  withName(name: string): Endpoint {
    return new Endpoint(this.id, name, this.urls, this.supportEmail);
  }

  withUrls(urls: Partial<EndpointUrls>): Endpoint {
    return new Endpoint(this.id, this.name, { ...this.urls, ...urls }, this.supportEmail);
  }
}
