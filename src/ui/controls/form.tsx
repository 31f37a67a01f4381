import type { FormEvent, ReactNode } from 'react';

/** Calls `onSubmit` when Enter is pressed in a field. The browser itself sends nothing. */
export function Form({ onSubmit, children }: { onSubmit: (event: FormEvent) => void; children: ReactNode }) {
  return (
    <form
      onSubmit={event => {
        event.preventDefault();
        event.stopPropagation();
        onSubmit(event);
      }}
    >
      {children}
    </form>
  );
}
