import type { ComponentType } from 'react';
import { useLogEvent } from '#core/analytics/use-log-event.ts';
import { useService } from '#core/container/container-context.ts';
import { createInjectedComponent } from '#core/container/injected-component.tsx';
import { defineTexts } from '#core/i18n/define-texts.ts';
import { screenTitles } from '#core/i18n/screen-titles.ts';
import { usePressWithService } from '#core/modules/use-service-loader.ts';
import { $I18n } from '#core/service-ids.ts';
import { $MentorService } from '#engagement/mentor/service-ids.ts';
import { $SettingsComponents } from '#settings/service-ids.ts';
import { $ViewService } from '#shell/service-ids.ts';
import { IconSettings } from '#ui/icons/icons.ts';
import { $ProfileNavigationService } from '../../service-ids.ts';
import { contactsViewId } from '../service-ids.ts';
import { contactsNavigation } from './contacts-router.ts';
import { ContactsView } from './contacts-view.tsx';

const { Router, useConfigureNavBar, useNavigate, useParams } = contactsNavigation;

const texts = defineTexts({
  title: { id: 'contacts.title', de: 'Kontakte', en: 'Contacts' },
  settings: { id: 'contacts.open-settings', de: 'Kontakte einstellen', en: 'Contact settings' },
});

/** The analytics events for a change of the screen, by the screen that is opened. */
const reportedRoutes: Readonly<Record<string, readonly [category: string, item: string]>> = {
  contacts: ['Contacts_Settings', 'Titlebar_BackButton'],
  'contacts-settings': ['Contacts_Titlebar', 'Settings_Clicked'],
};

/** The contacts as a view of their own. */
export const ContactsMainView = createInjectedComponent(
  {
    name: 'ContactsMainView',
    inject: { i18n: $I18n, settings: $SettingsComponents, mentors: $MentorService, views: $ViewService },
  },
  function ContactsMainView({ i18n, settings, mentors, views }) {
    const logEvent = useLogEvent();
    const close = () => {
      const leadsBack = views.canOpenParentView(contactsViewId);
      logEvent('Contacts_Titlebar', leadsBack ? 'BackButton_Clicked' : 'CloseButton_Clicked');
      views.closeViewAndTryOpenParent(contactsViewId);
    };
    const reportRoute = ({ newPath }: { newPath: string }) => {
      const report = reportedRoutes[newPath];
      if (report) logEvent(...report);
    };
    return (
      <Router rootPath="contacts" onClose={close} onNavigate={reportRoute}>
        <Router.Route path="contacts" title={i18n.format(texts.title)}>
          <Contacts />
        </Router.Route>
        <Router.Route path="contacts-settings" title={i18n.format(screenTitles.contactListSettingsTitle)}>
          <settings.ContactListSettings />
        </Router.Route>
        <Router.Route path="mentorsystem-about" title={i18n.format(screenTitles.mentorSystemAboutTitle)}>
          <MentorScreen path="mentorsystem-about" Screen={mentors.MentorSystemAbout} />
        </Router.Route>
        <Router.Route path="mentorsystem-rewards" title={i18n.format(screenTitles.mentorSystemRewardsTitle)}>
          <MentorScreen path="mentorsystem-rewards" Screen={mentors.MentorSystemRewards} />
        </Router.Route>
      </Router>
    );
  },
);

function Contacts() {
  const i18n = useService($I18n);
  const navigate = useNavigate();
  const withProfiles = usePressWithService($ProfileNavigationService);
  useConfigureNavBar(
    {
      iconList: [
        <IconSettings
          key="settings"
          size="large"
          ariaLabel={i18n.format(texts.settings)}
          onPress={() => navigate('contacts-settings')}
        />,
      ],
    },
    [i18n, navigate],
  );
  return (
    <ContactsView
      initialTab={useParams('contacts')?.initialTab}
      onContactClicked={id => withProfiles(profiles => profiles.showProfile(id))}
    />
  );
}

interface MentorScreenProps {
  path: 'mentorsystem-about' | 'mentorsystem-rewards';
  Screen: ComponentType<{ initialTab?: number }>;
}

/** Reads the route's parameters, which are only known inside the route. */
function MentorScreen({ path, Screen }: MentorScreenProps) {
  return <Screen initialTab={useParams(path)?.tab} />;
}
