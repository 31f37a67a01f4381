import type { ReactNode } from 'react';
import { Box } from './box.tsx';

/** An invisible label that other elements refer to by its id, for screen readers. */
export function HiddenLabel({ id, children }: { id: string; children: ReactNode }) {
  return (
    <Box id={id} size={0} display="none">
      {children}
    </Box>
  );
}
