import { useCallback } from 'react';
import { $UserService } from '#connection/service-ids.ts';
import { useServiceLoader } from '#core/modules/use-service-loader.ts';
import { useOpenApp } from './use-open-app.ts';

const inAnyEdition = { shouldUseOspraIfAvailable: true };

/**
 * Returns a function that checks whether the member has too few Murvels. If so, it opens the shop and resolves to true.
 */
export function useMurvelShortageCheck(): (amount?: number) => Promise<boolean> {
  const loadUsers = useServiceLoader($UserService);
  const openApp = useOpenApp(inAnyEdition);
  return useCallback(
    async (amount = 1) => {
      const { currentUser } = await loadUsers();
      const balance = currentUser?.murvelAmount;
      const isShort = typeof balance === 'number' && balance < amount;
      if (isShort) openApp('/buymurvel');
      return isShort;
    },
    [loadUsers, openApp],
  );
}

/** Returns a function that sends one Murvel to a member. */
export function useSendMurvel(onError?: (label: 'MurvelNotEnoughError') => void): (nick: string) => Promise<void> {
  const isShort = useMurvelShortageCheck();
  const openApp = useOpenApp(inAnyEdition);
  return async nick => {
    if (await isShort()) onError?.('MurvelNotEnoughError');
    else openApp(`/sendmurvel ${nick}:1`);
  };
}
