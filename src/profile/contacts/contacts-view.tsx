/*
 * Draws the contacts view as a router with one route, whose page announces that the contacts open
 * soon. Closing it goes through the view service, which gets the id of this view. The injected
 * `i18n` formats the messages at render time.
 */
import { createInjectedComponent } from '#core/container/injected-component.tsx';
import { declareMessage } from '#core/i18n/message-descriptor.ts';
import { $I18n } from '#core/service-ids.ts';
import { $ViewService } from '#shell/service-ids.ts';
import { createViewRouter } from '#shell/views/view-router.tsx';
import { EmptyState } from '#ui/feedback/empty-state.tsx';
import friendshipPicture from '#ui/pictures/friendship.svg';
import { contactsViewId } from '../service-ids.ts';

/**
 * The route name and its parameter have to match what `withContactsTab` puts on the stack, or the
 * opened route finds no page here.
 */
const { Router } = createViewRouter<{ contacts: { initialTab?: string } }>(contactsViewId);

const contacts = declareMessage({ id: 'contacts.title' });
const title = declareMessage({ id: 'contacts.opens-soon.title' });
const description = declareMessage({ id: 'contacts.opens-soon.description' });

export const ContactsView = createInjectedComponent(
  { name: 'ContactsView', inject: { i18n: $I18n, views: $ViewService } },
  function ContactsView({ i18n, views }) {
    return (
      <Router rootPath="contacts" onClose={() => views.closeViewAndTryOpenParent(contactsViewId)}>
        <Router.Route path="contacts" title={i18n.format(contacts)}>
          <EmptyState
            title={i18n.format(title)}
            description={i18n.format(description)}
            image={friendshipPicture}
            imageWidth={114}
            imageHeight={52}
          />
        </Router.Route>
      </Router>
    );
  },
);
