import { useGraphQlQuery, useUncachedQuery } from '#connection/hooks/use-graphql-query.ts';
import { getCachedUserData, getUserForMacroBox } from '#connection/operations/channel.ts';
import type { MacroBoxUserFragment } from '#connection/operations/fragments/channels.generated.ts';
import { getPixelDensity } from '#shell/user-image/user-image-type.ts';

/** The member's data that is already loaded. The nick is usually available at once, the rest follows later. */
export type MacroBoxUser = Partial<MacroBoxUserFragment> & Pick<MacroBoxUserFragment, 'id'>;
export type NamedMacroBoxUser = MacroBoxUser & Pick<MacroBoxUserFragment, 'nick'>;

export interface MacroBoxMember {
  readonly user: MacroBoxUser;
  /** True if the remaining data couldn't be loaded. */
  readonly hasFailed: boolean;
  readonly refetch: () => void;
}

export const isNamed = (user: MacroBoxUser): user is NamedMacroBoxUser => user.nick !== undefined;

/** Returns the cached data of a member at first, and the complete data once it is loaded. */
export function useMacroBoxUser(userId: string): MacroBoxMember {
  const variables = { userId, pixelDensity: getPixelDensity() };
  const { data: known } = useGraphQlQuery(getCachedUserData, variables, 'cache-only');
  const { data: full, error, refetch } = useUncachedQuery(getUserForMacroBox, variables);
  return { user: { id: userId, ...known, ...full }, hasFailed: error !== undefined && !full, refetch };
}
