import { createInjectedComponent, declareProps } from '#core/container/injected-component.tsx';
import { $MentorService } from '#engagement/mentor/service-ids.ts';
import { FlexCol } from '#ui/layout/box.tsx';
import type { ContactsVirtualListProps } from '../service-ids.ts';
import { contactsNavigation } from './contacts-routes.ts';
import { ContactsTabView } from './contacts-tab-view.tsx';
import { MentorSystemWelcome } from './mentor-system-welcome.tsx';

/** The newcomers whom the member looks after, or an invitation to begin with it. */
export const MentorSystem = createInjectedComponent(
  {
    name: 'MentorSystem',
    inject: { mentors: $MentorService },
    props: declareProps<Pick<ContactsVirtualListProps, 'onContactClicked'>>(),
  },
  function MentorSystem({ mentors, onContactClicked }) {
    const navigate = contactsNavigation.useNavigate();
    const { mentorStatus: status, MentorStatusBar } = mentors;
    switch (status?.__typename) {
      case 'MentorStatusAvailable':
        return <MentorSystemWelcome />;
      case 'MentorStatusActive':
        return (
          <FlexCol flex={1} minWidth={0}>
            <MentorStatusBar
              activeStatus={status}
              onPressMentorStatus={() => navigate('mentorsystem-about', { params: { tab: 1 } })}
              onPressNextReward={() => navigate('mentorsystem-rewards')}
              onPressProgressBar={() => navigate('mentorsystem-rewards', { params: { tab: 1 } })}
            />
            <ContactsTabView tab="mentees" onContactClicked={onContactClicked} />
          </FlexCol>
        );
      default:
        return null;
    }
  },
);
