import { createContext, useCallback, useContext, useEffect, useState } from 'react';

type RegisterInput = (height?: number) => () => void;

/** The height of an input with one line, in px. */
const usualHeight = 56;

export const BottomInputContext = createContext<RegisterInput | null>(null);

/** Tracks the text inputs at the bottom of the screen, so that snackbars can appear above the tallest one. */
export function useBottomInputRegistry() {
  const [inputs, setInputs] = useState<readonly { readonly height: number }[]>([]);
  const registerInput = useCallback<RegisterInput>((height = usualHeight) => {
    const input = { height };
    setInputs(shown => [...shown, input]);
    return () => setInputs(shown => shown.filter(other => other !== input));
  }, []);
  return { inputHeight: Math.max(0, ...inputs.map(({ height }) => height)), registerInput };
}

export function useRegisterBottomInputContext(): RegisterInput {
  const registerInput = useContext(BottomInputContext);
  if (!registerInput) throw new Error('useRegisterBottomInputContext must be used within a Mv3SnackbarProvider');
  return registerInput;
}

/**
 * Registers the input for as long as the component is mounted. Pass the height, in px, of anything taller than an input
 * with one line.
 */
export function useRegisterBottomInput(height?: number): void {
  const registerInput = useRegisterBottomInputContext();
  useEffect(() => registerInput(height), [registerInput, height]);
}
