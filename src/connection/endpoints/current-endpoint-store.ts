import { action, observableRef } from 'mobx';
import type { Environment } from '#core/environment/environment.ts';
import type { NativeShell } from '#core/native/native-shell.ts';
import { $Environment, $LocalStorage, $NativeShell } from '#core/service-ids.ts';
import type { LocalStorage } from '#core/storage/local-storage.ts';
import { identitySerializer } from '#core/storage/serializers.ts';
import { StorageKey } from '#core/storage/storage-key.ts';
import { $EndpointProvider } from '../service-ids.ts';
import type { Endpoint } from './endpoint.ts';
import type { EndpointProvider } from './endpoint-provider.ts';
import { plainGraphQlUrls } from './endpoint-table.ts';

const lastEndpointKey = new StorageKey({ name: 'LastEndpoint', serializer: identitySerializer });
const localOverrideDomainKey = new StorageKey({ name: 'LocalOverrideDomain', serializer: identitySerializer });

const IP_ADDRESS = /^\d{1,3}(\.\d{1,3}){3}$/;

/** Keeps the servers for the next login. */
export class CurrentEndpointStore {
  static readonly inject = [$EndpointProvider, $Environment, $NativeShell, $LocalStorage] as const;

  @observableRef accessor currentEndpoint: Endpoint;
  /** The domain of a developer's own server. */
  localOverrideDomain: string | undefined;

  constructor(
    provider: EndpointProvider,
    private readonly environment: Environment,
    private readonly shell: NativeShell,
    private readonly storage: LocalStorage,
  ) {
    this.currentEndpoint = provider.getDefaultEndpoint();
    if (shell.platform === 'web') return;
    this.localOverrideDomain = storage.getEntry(localOverrideDomainKey).get();
    const lastId = storage.getEntry(lastEndpointKey).get();
    const last = provider.getEndpoints().find(({ id }) => id === lastId);
    if (last) this.setEndpoint(last);
  }

  get origin(): string {
    return this.currentEndpoint.urls.defaultOrigin;
  }

  @action('Update current endpoint') setEndpoint(endpoint: Endpoint): void {
    this.environment.nativeInterface.setServer(endpoint.id);
    const domain = endpoint.id === 'Local' && this.localOverrideDomain;
    this.currentEndpoint = domain ? withOverride(endpoint, domain) : endpoint;
    if (this.shell.platform !== 'web') this.storage.getEntry(lastEndpointKey).set(endpoint.id);
  }

  /** Has no effect until the local server is selected again. */
  setLocalOverrideDomain(domain: string): void {
    this.localOverrideDomain = domain;
    this.storage.getEntry(localOverrideDomainKey).set(domain);
  }
}

function withOverride(endpoint: Endpoint, domain: string): Endpoint {
  const origin = IP_ADDRESS.test(domain) ? `http://${domain}:8806` : `https://${domain}`;
  return endpoint.withName(`${endpoint.name} (Override)`).withUrls(plainGraphQlUrls(origin));
}
