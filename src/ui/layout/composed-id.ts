import { useMemo } from 'react';
import { makeRandomId } from '#core/foundation/make-random-id.ts';

/** One id per component instance, and ids made from it for the labels and descriptions that belong to it. */
export function useComposedId(prefix: string) {
  return useMemo(() => {
    const id = makeRandomId(prefix);
    const composeId = (suffix: string) => {
      const composed = `${id}_${suffix}`;
      return { id: composed, selector: `${id} ${composed}` };
    };
    return { id, composeId };
  }, [prefix]);
}
