import { useGraphQlQuery, useUncachedQuery } from '#connection/hooks/use-graphql-query.ts';
import { getCachedUserData, getUserForMacroBox } from '#connection/operations/channel.ts';
import type { MacroBoxUserFragment } from '#connection/operations/fragments/channels.generated.ts';
import { getPixelDensity } from '#shell/user-image/user-image-type.ts';

/** What is known of the member so far: the nick mostly at once, the rest a moment later. */
export type MacroBoxUser = Partial<MacroBoxUserFragment> & Pick<MacroBoxUserFragment, 'id'>;
export type NamedMacroBoxUser = MacroBoxUser & Pick<MacroBoxUserFragment, 'nick'>;

export interface MacroBoxMember {
  readonly user: MacroBoxUser;
  /** The service knows more, but hasn't told it. */
  readonly hasFailed: boolean;
  readonly refetch: () => void;
}

export const isNamed = (user: MacroBoxUser): user is NamedMacroBoxUser => user.nick !== undefined;

/** Gives at once what the channel knows of the member, and completes it when the service answers. */
export function useMacroBoxUser(userId: string): MacroBoxMember {
  const variables = { userId, pixelDensity: getPixelDensity() };
  const { data: known } = useGraphQlQuery(getCachedUserData, variables, 'cache-only');
  const { data: full, error, refetch } = useUncachedQuery(getUserForMacroBox, variables);
  return { user: { id: userId, ...known, ...full }, hasFailed: error !== undefined && !full, refetch };
}
