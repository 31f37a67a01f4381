/*
 * Drives the model through changing props and reads the order back from its items, with `*` after
 * a nick that is online. The steps build on each other, because the model remembers who was online
 * when it last sorted.
 */
import { observable, runInAction } from 'mobx';
import { expect, test } from 'vitest';
import type { Contact } from '../contact.ts';
import type { ContactsVirtualListProps } from '../service-ids.ts';
import { ContactsVirtualListModel } from './contacts-virtual-list-model.ts';

const contact = (nick: string, isOnline = false) => ({ id: nick, nick, isOnline }) as Contact;

test('a member who comes online keeps their place until the tab is reopened or a contact is removed', () => {
  // Shallow, so the contacts stay plain objects and a change means assigning a new array.
  const props = observable<{ -readonly [K in keyof ContactsVirtualListProps]: ContactsVirtualListProps[K] }>(
    {
      contacts: [contact('Anna', true), contact('Ben'), contact('Clara')],
      isTabActive: true,
      noOnlineStatusSubscription: true,
      onContactClicked: () => {},
    },
    {},
    { deep: false },
  );
  // Empty services are enough, since `noOnlineStatusSubscription` keeps the model from using the
  // online status and no menu is opened.
  const model = new ContactsVirtualListModel(props, {} as never, {} as never, {} as never);
  const change = (changes: Partial<ContactsVirtualListProps>) => runInAction(() => Object.assign(props, changes));
  const shown = () =>
    model.items
      .flatMap(item => (item.type === 'user-entry' ? item.user.nick + (item.user.isOnline ? '*' : '') : []))
      .join(' ');
  expect(shown()).toBe('Anna* Ben Clara');

  // The same ids as before, so Clara gets her star but stays last.
  change({ contacts: [contact('Anna'), contact('Ben'), contact('Clara', true)] });
  expect(shown()).toBe('Anna Ben Clara*');
  change({ isTabActive: false });
  change({ isTabActive: true });
  expect(shown()).toBe('Clara* Anna Ben');

  // Anna is online again but stays behind Clara until Ben's removal changes the ids.
  change({ contacts: [contact('Anna', true), contact('Ben'), contact('Clara')] });
  expect(shown()).toBe('Clara Anna* Ben');
  change({ contacts: [contact('Anna', true), contact('Clara')] });
  expect(shown()).toBe('Anna* Clara');
  model.dispose();
});
