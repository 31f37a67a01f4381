import { Children, type ReactNode } from 'react';
import { FlexCol } from '#ui/layout/box.tsx';
import { Text } from '#ui/text/text.tsx';
import './list.css';

interface ListGroupProps {
  title?: string;
  subtitle?: string;
  children?: ReactNode;
}

/** A card with rows that belong together. Renders nothing if there are no rows. */
export function ListGroup({ title, subtitle, children }: ListGroupProps) {
  if (Children.toArray(children).length === 0) return null;
  return (
    <FlexCol ariaRole="group" ariaLabel={title} px="base" pt="xlarge" flexShrink={0}>
      {title && (
        <Text
          type="body2"
          state="tertiary"
          bold
          heading={2}
          ml="base"
          mb="minor"
          style={{ textTransform: 'uppercase' }}
        >
          {title}
        </Text>
      )}
      {subtitle && (
        <Text type="body2" state="secondary" ml="base" mb="minor">
          {subtitle}
        </Text>
      )}
      <FlexCol
        // The card is translucent in the dark theme, so the surface behind it determines the text colour.
        className="Mur-ListCard bg-listGroupBg"
        shadow="Shadow1-onLightOnly"
        borderRadius="base"
        overflow="hidden"
      >
        {children}
      </FlexCol>
    </FlexCol>
  );
}
