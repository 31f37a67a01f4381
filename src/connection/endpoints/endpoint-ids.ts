const endpointIds = ['DE', 'Dev', 'Test', 'Local'] as const;

export type EndpointId = (typeof endpointIds)[number];

export function assertEndpointId(id: string): EndpointId {
  if ((endpointIds as readonly string[]).includes(id)) return id as EndpointId;
  throw new Error(`There is no known endpoint with id "${id}"!`);
}
