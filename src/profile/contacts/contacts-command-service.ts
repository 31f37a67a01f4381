/*
 * Registers a command for each key of a table. Invoking one opens the contacts view in a state
 * that the table's function derives from the view's state, and `dispose` tracks the registrations
 * so that they end with the service.
 */
import { Disposable } from '#core/foundation/disposable.ts';
import type { CommandService } from '#shell/commands/command-service.ts';
import { $CommandService, $ViewService } from '#shell/service-ids.ts';
import type { ViewService } from '#shell/views/view-service.ts';
import type { ContactsViewState } from './contacts-view-state.ts';
import { contactsViewId } from './service-ids.ts';

const openedTabs: Readonly<Record<string, (state: ContactsViewState) => ContactsViewState>> = {
  f: state => state.withContactsTab(),
  friends: state => state.withContactsTab(),
  mentor: state => state.withContactsTab('mentees'),
};

/** Opens the contacts by "/f", "/friends" and "/mentor". */
export class ContactsCommandService {
  static readonly inject = [$CommandService, $ViewService] as const;

  readonly dispose = Disposable.fn();

  constructor(commands: CommandService, views: ViewService) {
    for (const [commandName, effect] of Object.entries(openedTabs)) {
      this.dispose.track(
        commands.registerCommand({
          commandName,
          invoke: async () => void views.openView(contactsViewId.with(effect)),
          // A parameter of spaces alone counts as none, so "/friends" followed by blanks still
          // opens the contacts, while "/friends anna" doesn't.
          shouldInvoke: parameter => !parameter.trim(),
        }),
      );
    }
  }
}
