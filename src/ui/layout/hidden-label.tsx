import type { ReactNode } from 'react';
import { Box } from './box.tsx';

/** A label that only screen readers get, by its id. */
export function HiddenLabel({ id, children }: { id: string; children: ReactNode }) {
  return (
    <Box id={id} size={0} display="none">
      {children}
    </Box>
  );
}
