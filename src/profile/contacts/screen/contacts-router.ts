import { createViewRouter } from '#shell/views/view-router.tsx';
import { contactsViewId } from '../service-ids.ts';

interface ContactsRoutes {
  contacts: { initialTab?: string };
  'contacts-settings': undefined;
  'mentorsystem-about': { tab?: number };
  'mentorsystem-rewards': { tab?: number };
}

export const contactsNavigation = createViewRouter<ContactsRoutes>(contactsViewId);
