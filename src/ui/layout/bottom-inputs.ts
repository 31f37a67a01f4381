import { createContext, useCallback, useContext, useEffect, useState } from 'react';
import { makeRandomId } from '#core/foundation/make-random-id.ts';

type RegisterInput = () => () => void;

export const BottomInputContext = createContext<RegisterInput | null>(null);

/** Counts the text inputs at the bottom of the screen, so that snackbars can appear above them. */
export function useBottomInputRegistry() {
  const [ids, setIds] = useState<readonly string[]>([]);
  const registerInput = useCallback<RegisterInput>(() => {
    const id = makeRandomId('input');
    setIds(shown => [...shown, id]);
    return () => setIds(shown => shown.filter(other => other !== id));
  }, []);
  return { inputCount: ids.length, registerInput };
}

export function useRegisterBottomInputContext(): RegisterInput {
  const registerInput = useContext(BottomInputContext);
  if (!registerInput) throw new Error('useRegisterBottomInputContext must be used within a Mv3SnackbarProvider');
  return registerInput;
}

/** Registers the input for as long as the component is mounted. */
export function useRegisterBottomInput(): void {
  const registerInput = useRegisterBottomInputContext();
  useEffect(registerInput, [registerInput]);
}
