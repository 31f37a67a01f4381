import { IconEdit } from '#ui/icons/icons.ts';
import { Flex } from '#ui/layout/box.tsx';
import { ListItem, type ListItemProps } from '#ui/lists/list-item.tsx';
import { Link } from '#ui/text/link.tsx';
import { Text } from '#ui/text/text.tsx';

interface EditableValueListItemProps extends Omit<ListItemProps, 'caption' | 'adornmentRight'> {
  caption: string;
  value?: string | null;
  /** Stands where there is no value, and leads to one. */
  fallbackText?: string;
  onEdit?: () => void;
}

/** Something that is known of the member, with a way to change it. */
export function EditableValueListItem({ value, fallbackText, onEdit, ...item }: EditableValueListItemProps) {
  return (
    <ListItem
      {...item}
      flexElement="adornmentRight" // a long address leaves the caption its room
      adornmentRight={
        value ? (
          <Flex alignItems="center" gap="small" minWidth={0}>
            <Text state="tertiary" numberOfLines={1}>
              {value}
            </Text>
            {onEdit && <IconEdit onPress={onEdit} ariaLabel={item.caption} />}
          </Flex>
        ) : (
          fallbackText && (
            <Link type="body1" disabled={!onEdit} onPress={onEdit}>
              {fallbackText}
            </Link>
          )
        )
      }
    />
  );
}
