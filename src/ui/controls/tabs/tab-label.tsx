import type { ReactNode } from 'react';
import { Text } from '#ui/text/text.tsx';
import { useTab } from './tabs-context.ts';

export function TabLabel({ children }: { children: ReactNode }) {
  const { id, isActive } = useTab();
  return (
    <Text id={id} state={isActive ? 'primary' : 'tertiary'} bold numberOfLines={1}>
      {children}
    </Text>
  );
}
