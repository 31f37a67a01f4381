import { useMemo } from 'react';
import { makeRandomId } from '#core/foundation/make-random-id.ts';

/** Returns a unique id for the component, and a function that derives ids from it for labels and descriptions. */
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
