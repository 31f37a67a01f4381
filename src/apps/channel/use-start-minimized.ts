import { useEffect, useState } from 'react';
import { $FirstLoginStorage, $UserService } from '#connection/service-ids.ts';
import { useService } from '#core/container/container-context.ts';

/** Who is new and didn't come for games sees the chat first. Nothing as long as we don't know them. */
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
