import { IconEdit } from '#ui/icons/icons.ts';
import { Flex } from '#ui/layout/box.tsx';
import { ListItem, type ListItemProps } from '#ui/lists/list-item.tsx';
import { Link } from '#ui/text/link.tsx';
import { Text } from '#ui/text/text.tsx';

interface EditableValueListItemProps extends Omit<ListItemProps, 'caption' | 'adornmentRight'> {
  caption: string;
  value?: string | null;
  /** Shown if there is no value. Pressing it lets the member add one. */
  fallbackText?: string;
  onEdit?: () => void;
}

/** A row that shows one of the member's data, with a button to change it. */
export function EditableValueListItem({ value, fallbackText, onEdit, ...item }: EditableValueListItemProps) {
  return (
    <ListItem
      {...item}
      flexElement="adornmentRight" // so that a long address doesn't squeeze the caption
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
