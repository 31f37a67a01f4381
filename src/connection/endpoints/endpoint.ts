import type { EndpointId } from './endpoint-ids.ts';

export interface EndpointUrls {
  /** The community's website. */
  readonly defaultOrigin: string;
  /** The folder of the profile pictures. Ends with a slash. */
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

/** A server environment with all of its URLs. */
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
