import type { FormEvent, ReactNode } from 'react';

/** Lets Enter in a field submit, without the browser sending anything. */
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
