import { gatewayOrigin, type ServerOrigins, serverOrigins, supportEmail, webSocketOrigin } from '#shared/deployment.ts';
import { Endpoint, type EndpointUrls } from './endpoint.ts';
import type { EndpointId } from './endpoint-ids.ts';

const { DE, Dev, Test, Local } = serverOrigins;

function urlsOf({ web, api, chat, photo, profilePictures }: ServerOrigins): EndpointUrls {
  return {
    defaultOrigin: web,
    profilePic: profilePictures,
    login: `${api}/login`,
    chatServer: chat,
    photoServer: photo,
    registration: `${web}/registration`,
    graphQl: `${api}/api-gateway/graphql`,
    graphQlSubscription: `${webSocketOrigin(api)}/api-gateway/subscriptions`,
  };
}

export const endpoints = createEndpoints({
  DE: {
    name: 'Deutschland',
    urls: {
      ...urlsOf(DE),
      webSocket: `${webSocketOrigin(gatewayOrigin)}/clientgateway-de`,
      channelList: `${DE.api}/channel-list`,
    },
  },
  Dev: { name: 'Entwicklung', urls: urlsOf(Dev) },
  Test: { name: 'Testserver', urls: urlsOf(Test) },
  Local: {
    name: 'Lokaler Server',
    urls: { ...urlsOf(Local), registration: `${Local.api}/registration`, ...plainGraphQlUrls(Local.api) },
  },
});

function createEndpoints(entries: Record<EndpointId, { name: string; urls: EndpointUrls }>) {
  const made = Object.entries(entries).map(([id, { name, urls }]) => [
    id,
    new Endpoint(id as EndpointId, name, urls, supportEmail),
  ]);
  return Object.fromEntries(made) as Record<EndpointId, Endpoint>;
}

/** Returns the URLs of a developer's server, which has no gateway. */
export function plainGraphQlUrls(origin: string): Pick<EndpointUrls, 'graphQl' | 'graphQlSubscription'> {
  return { graphQl: `${origin}/graphql`, graphQlSubscription: `${webSocketOrigin(origin)}/subscriptions` };
}
