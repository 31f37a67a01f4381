/*
 * Shows the email address and a masked phone number, each behind its own feature flag, and opens
 * an app to change or verify them. Both values come from currentUser, and SettingsSubscription is
 * mounted beside the list to keep that record fresh. A row without a value offers its fallback
 * text as a link with the same handler.
 */
import { useGraphQlSubscription } from '#connection/hooks/use-graphql-subscription.ts';
import { verifiedDataSubscription } from '#connection/operations/settings.ts';
import { $UserService } from '#connection/service-ids.ts';
import { useLogEvent } from '#core/analytics/use-log-event.ts';
import { createInjectedComponent } from '#core/container/injected-component.tsx';
import { authenticityFlag, tanSystemEnabled } from '#core/feature-flags/flags.ts';
import { $FeatureService, $I18n } from '#core/service-ids.ts';
import { useOpenApp } from '#shell/commands/use-open-app.ts';
import { ListGroup } from '#ui/lists/list-group.tsx';
import { accountTexts } from './account-texts.ts';
import { EditableValueListItem } from './editable-value-list-item.tsx';
import { maskPhoneNumber } from './mask-phone-number.ts';

/** The member's verified email address and phone number. Other members can't see them. */
export const VerifiedDataSettings = createInjectedComponent(
  { name: 'VerifiedDataSettings', inject: { i18n: $I18n, users: $UserService, features: $FeatureService } },
  function VerifiedDataSettings({ i18n, users, features }) {
    const logEvent = useLogEvent();
    const openApp = useOpenApp();
    const { currentUser } = users;
    // Ends here without a user, so the subscription below gets an id whenever it is mounted.
    if (!currentUser) return null;

    const { id, email, verifiedPhoneNumber: number } = currentUser;
    // Returns the press handler instead of acting at once, as it is called during rendering.
    // edit('ChangeEmail', '/emailverification') gives a handler that logs ChangeEmail_Clicked and
    // then opens the app with that command. For the phone the event depends on whether a number
    // exists, ChangePhonenumber or VerifyPhonenumber, with the same command.
    const edit = (event: string, command: string) => () => {
      logEvent('Settings_AccountAndSecurity', `${event}_Clicked`);
      openApp(command);
    };
    // The subscription is a component of its own because its hook can't be called after the early
    // return above.
    return (
      <>
        <SettingsSubscription currentUserId={id} />
        <ListGroup title={i18n.format(accountTexts.verifiedData)} subtitle={i18n.format(accountTexts.notPublic)}>
          {features.hasSomeFlagsEnabled([authenticityFlag]) && (
            <EditableValueListItem
              caption={i18n.format(accountTexts.email)}
              value={email}
              fallbackText={i18n.format(accountTexts.emailFallback)}
              onEdit={edit('ChangeEmail', '/emailverification')}
            />
          )}
          {features.hasSomeFlagsEnabled([tanSystemEnabled]) && (
            <EditableValueListItem
              caption={i18n.format(accountTexts.mobile)}
              value={maskPhoneNumber(number ?? '')}
              fallbackText={i18n.format(accountTexts.mobileFallback)}
              onEdit={edit(number ? 'ChangePhonenumber' : 'VerifyPhonenumber', '/handyverify')}
            />
          )}
        </ListGroup>
      </>
    );
  },
);

/** Keeps the member's record up to date while this is mounted. The events update the cache. */
function SettingsSubscription({ currentUserId }: { currentUserId: string }) {
  useGraphQlSubscription(verifiedDataSubscription, { id: currentUserId }, () => {});
  // Renders nothing; it is mounted for the hook alone.
  return null;
}
