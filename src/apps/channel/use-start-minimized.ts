import { useEffect, useState } from 'react';
import { $FirstLoginStorage, $UserService } from '#connection/service-ids.ts';
import { useService } from '#core/container/container-context.ts';

/**
 * Returns true for new members who didn't register for games, so that they see the chat first. Undefined until the user
 * record is loaded.
 */
export function useStartMinimized(): boolean | undefined {
  const firstLogin = useService($FirstLoginStorage);
  const users = useService($UserService);
  const [startMinimized, setStartMinimized] = useState<boolean>();

  useEffect(() => {
    let isShown = true;
    users.getCurrentUser().then(({ registrationInterest }) => {
      if (!isShown) return;
      setStartMinimized(firstLogin.isFirstLoginAfterRegistration() && registrationInterest !== 'Games');
      firstLogin.resetFirstLoginAfterRegistration();
    });
    return () => {
      isShown = false;
    };
  }, [firstLogin, users]);
  return startMinimized;
}
