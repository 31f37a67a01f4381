/*
 * Chooses by the type of the mentor status between the invitation, the list of mentees below a
 * status bar, a placeholder and nothing. The props of the tab view are passed through with the tab
 * fixed to "mentees", and presses on the status bar navigate to the pages about the mentor system
 * and its rewards.
 */
import { createInjectedComponent, declareProps } from '#core/container/injected-component.tsx';
import { $MentorService } from '#engagement/mentor/service-ids.ts';
import { ScreenPlaceholder } from '#ui/feedback/screen-placeholder.tsx';
import { FlexCol } from '#ui/layout/box.tsx';
import { contactsNavigation } from './contacts-router.ts';
import { ContactsTabView, type ContactsTabViewProps } from './contacts-tab-view.tsx';
import { MentorSystemWelcome } from './mentor-system-welcome.tsx';

/** Shows the newcomers whom the member looks after, or an invitation to become a mentor. */
export const MentorSystem = createInjectedComponent(
  {
    name: 'MentorSystem',
    inject: { mentors: $MentorService },
    props: declareProps<Omit<ContactsTabViewProps, 'tab'>>(),
  },
  function MentorSystem({ mentors, ...props }) {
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
            <ContactsTabView {...props} tab="mentees" />
          </FlexCol>
        );
      // There is no status yet. Optional chaining gives undefined for null as well, so both lead
      // to the placeholder.
      case undefined:
        return <ScreenPlaceholder />;
      // A status of any other type leaves the tab empty, so a new type needs a case of its own to
      // show something.
      default:
        return null;
    }
  },
);
