import type { ReactNode } from 'react';
import { FlexCol } from '#ui/layout/box.tsx';
import { Text } from '#ui/text/text.tsx';

/** One example on a gallery page, with its name above. */
export function Specimen({ title, children }: { title: string; children: ReactNode }) {
  return (
    <FlexCol px="base" py="minor" gap="small" flexShrink={0}>
      <Text type="tiny" state="tertiary" bold>
        {title}
      </Text>
      {children}
    </FlexCol>
  );
}
