import type { Environment } from '#core/environment/environment.ts';
import { $Environment } from '#core/service-ids.ts';
import { $AllowedServerAccessStore } from '../service-ids.ts';
import type { AllowedServerAccessStore } from './allowed-server-access-store.ts';
import type { Endpoint } from './endpoint.ts';
import { assertEndpointId, type EndpointId } from './endpoint-ids.ts';
import { endpoints } from './endpoint-table.ts';

/** Provides the servers that this device may use. */
export class EndpointProvider {
  static readonly inject = [$Environment, $AllowedServerAccessStore] as const;

  constructor(
    private readonly environment: Environment,
    private readonly access: AllowedServerAccessStore,
  ) {}

  getKnownEndpoints(): Readonly<Record<EndpointId, Endpoint>> {
    return endpoints;
  }

  /** Returns the default server, followed by the other available ones and those that have been unlocked. */
  getKnownEndpointIds(): readonly EndpointId[] {
    const { nativeInterface, messengerSystemAppInterface: desktopHost } = this.environment;
    const hostServer = desktopHost?.client.pageData.serverKey;
    if (hostServer) return [assertEndpointId(hostServer)];
    const ids = [nativeInterface.getActiveServer(), ...nativeInterface.getAllowedServers()].map(assertEndpointId);
    return [...new Set([...ids, ...this.access.speciallyAllowedServers])];
  }

  getEndpoints(): readonly Endpoint[] {
    return this.getKnownEndpointIds().map(id => endpoints[id]);
  }

  getDefaultEndpoint(): Endpoint {
    const [first] = this.getEndpoints();
    if (!first) throw new Error('No endpoints available. This indicates a bug.');
    return first;
  }
}
