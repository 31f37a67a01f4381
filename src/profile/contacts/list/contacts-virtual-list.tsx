import { useCallback } from 'react';
import { useService } from '#core/container/container-context.ts';
import { createInjectedComponent, declareProps } from '#core/container/injected-component.tsx';
import { failUnexpectedCase } from '#core/foundation/assertion-error.ts';
import type { MessageDescriptor } from '#core/i18n/message-descriptor.ts';
import { $I18n, $KeyboardService } from '#core/service-ids.ts';
import { Flex, FlexCol } from '#ui/layout/box.tsx';
import { VirtualList } from '#ui/lists/virtual-list.tsx';
import { TitledAdornmentRow } from '#ui/router/titled-adornment-row.tsx';
import { Text } from '#ui/text/text.tsx';
import { MemberDivider } from '../../member-divider.tsx';
import type { ContactsVirtualListProps } from '../service-ids.ts';
import { ContactListEntry } from './contact-list-entry.tsx';
import type { ContactListItem } from './contact-list-items.ts';
import { ContactMenusContext } from './contact-menus.ts';
import { ContactsVirtualListModel } from './contacts-virtual-list-model.ts';

/** The list of contacts that all features use. */
export const ContactsVirtualList = createInjectedComponent(
  {
    name: 'ContactsVirtualList',
    model: ContactsVirtualListModel,
    inject: { keyboard: $KeyboardService },
    props: declareProps<ContactsVirtualListProps>(),
  },
  function ContactsVirtualList({ model, keyboard, scrollParent }) {
    const renderItem = useCallback(
      ({ item }: { item: ContactListItem }) => {
        switch (item.type) {
          case 'header':
            return item.component;
          case 'group-header':
            return <GroupHeader title={item.title} />;
          case 'group-divider':
            return <MemberDivider />;
          case 'no-users':
            return <NobodyFound text={item.error} />;
          case 'user-entry':
            return (
              <ContactListEntry
                contact={item.user}
                showNickSwitchIcon={item.showNickSwitchIcon}
                noSubscription={model.isKeptCurrent(item.user)}
                onClick={model.press}
              />
            );
          default:
            return failUnexpectedCase(item);
        }
      },
      [model],
    );
    return (
      <ContactMenusContext value={model.menus}>
        <FlexCol flex={scrollParent ? undefined : 1} minHeight={0} onTouchStart={() => keyboard.dismissKeyboard()}>
          <VirtualList data={model.items} renderItem={renderItem} gapTop="base" scrollParent={scrollParent} />
        </FlexCol>
      </ContactMenusContext>
    );
  },
);

function GroupHeader({ title }: { title: MessageDescriptor }) {
  return <TitledAdornmentRow title={useService($I18n).format(title)} />;
}

function NobodyFound({ text }: { text: MessageDescriptor }) {
  return (
    <Flex pt="xxlarge" px="large" justifyContent="center">
      <Text textAlign="center">{useService($I18n).format(text)}</Text>
    </Flex>
  );
}
