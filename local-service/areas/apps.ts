/*
 * Opens apps in a member's client and carries out what the apps send back, such as a nick switch,
 * a password change or a purchase. Apps.open checks whether the member may use an app and pushes
 * an event with its page and settings. Events from the app arrive through sendAppDataEvent, are
 * handled by Apps.receive, and are answered by another push rather than by the mutation's result.
 * Slash commands take a separate path, on which appOfCommand translates a command into an app id.
 */
import type { AppDataEventInput } from '#connection/schema.generated.ts';
import { DAY } from '../community/clock.ts';
import type { Community } from '../community/community.ts';
import { entryOf } from '../community/entry-of.ts';
import type { Member } from '../community/member.ts';
import { nickError } from '../community/nick-rules.ts';
import type { Subscriber } from '../community/pushes.ts';
import { appCommands, appPlans, channelApps } from '../seed/apps.ts';
import type { RequestContext, Resolvers } from '../server/executable-schema.ts';
import { success } from './answers.ts';
import type { Channel } from './channels.ts';
import { tellNews } from './notifications.ts';

export const NICK_SWITCH_COST = 500;

/**
 * Serves both as the text for the member and as the mark by which receive recognises success and
 * picks the event key "passwordChanged".
 */
const PASSWORD_CHANGED = 'Dein Passwort ist geändert.';

const NICK_SWITCH_FLAG = 594;

/** Opens the service's apps in the client, and handles the events that they send. */
export class Apps {
  constructor(private readonly community: Community) {}

  /**
   * Opens an app in the client with the given session. The id may have a suffix, as in "NickSwitchApp:overlay", which
   * the opened app keeps. Returns false if the member can't open the app.
   */
  open(member: Member, appId: string, session?: string): boolean {
    // Only the part before the first colon is looked up: "NickSwitchApp:overlay" uses the plan of
    // "NickSwitchApp". The event still carries the full id.
    const [name = ''] = appId.split(':');
    const plan = entryOf(appPlans, name);
    // Stays null for an app that doesn't need a channel, even if the member is in one. The choice
    // of client and the nonChannelApp setting below depend on that.
    const channelName = (plan?.needsChannel && this.community.channels.whereIs(member)?.name) || null;
    if (!plan || (plan.isForTeam && !member.isMurvelsTeamMember) || (plan.needsChannel && !channelName)) return false;
    const page = `/apps/${name}`;
    this.community.pushes.send(
      'appEvent',
      {
        __typename: 'AppOpenEvent',
        appId,
        channelName,
        page,
        display: plan.display,
        isUserApp: Boolean(plan.isUserApp),
        pageData: JSON.stringify({
          config: {
            appTitle: plan.title,
            responsive: !plan.display.__typename.endsWith('Scaled'),
            nonChannelApp: !channelName,
            isFirstDay: member.featureFlags.length === 0,
            globalAppBar: { appKey: name },
          },
        }),
      },
      // An app that needs a channel is opened in the client that is in the channel.
      channelName
        ? client => client.member === member && this.community.channels.whereIs(member, client.session) !== undefined
        : this.clientOf(member, session),
    );
    // Says that the event was sent, not that a client received it.
    return true;
  }

  /**
   * Apps that the member can't open are skipped silently, because the result of open is ignored.
   */
  openForChannel(member: Member, { name }: Channel): void {
    for (const app of entryOf(channelApps, name) ?? []) this.open(member, app);
  }

  /** Handles an event of an app. If the event has an answer, it is shown in the app. Otherwise the app is closed. */
  receive(member: Member, { appId, eventKey, eventValue }: AppDataEventInput, session?: string): void {
    const { clock, pushes } = this.community;
    const value = eventValue?.trim() ?? '';
    // Maps event keys to their effects. The functions run only after the lookup, so building the
    // table changes nothing. A returned text becomes the app's answer, and an effect that returns
    // nothing lets the app close.
    const effects: Record<string, () => unknown> = {
      answer: () => (value === 'Pleiße' ? 'Richtig!' : 'Leider nein. Noch ein Versuch?'),
      // The value is a JSON array with the old password first and the new one second.
      changePassword: () => this.changePassword(member, JSON.parse(value)),
      switchNick: () => this.switchNick(member, value),
      verifyPhone: () => this.community.change(member, { verifiedPhoneNumber: value || null }),
      verifyEmail: () => this.community.change(member, { email: value || null }),
      buyMurvel: () => this.community.change(member, { murvelAmount: (member.murvelAmount ?? 0) + 100 }),
      buyPlus: () => {
        const murvelsPlusActiveUntil = String(clock.now() + 30 * DAY);
        this.community.change(member, { hasMurvelsPlus: true, isAdFree: true, murvelsPlusActiveUntil });
      },
    };
    const effect = entryOf(effects, eventKey);
    // An unknown event gets no push at all, so the app stays open.
    if (!effect) return;
    const answer = effect();
    const event = answer
      ? {
          __typename: 'AppDataEvent',
          eventKey: answer === PASSWORD_CHANGED ? 'passwordChanged' : 'answer',
          eventValue: answer,
        }
      : { __typename: 'AppClosedEvent' };
    pushes.send('appEvent', { ...event, appId }, this.clientOf(member, session));
  }

  /**
   * Returns a filter for the client with this session. If that client has no subscriptions, it matches all clients of
   * the member.
   */
  private clientOf(member: Member, session: string | undefined) {
    // Looked up once, when the filter is made, and not again for each client.
    const hasSubscription = this.community.pushes.hasSubscription(member, other => other === session);
    return (client: Subscriber) => client.member === member && (!hasSubscription || client.session === session);
  }

  private changePassword(member: Member, [oldPassword = '', newPassword = '']: readonly string[]): string {
    const { tokens } = this.community;
    // The hash is made with the member's id, so checking and storing must both pass the same id.
    if (member.passwordHash !== tokens.hashPassword(member.id, oldPassword)) return 'Dein altes Passwort ist falsch.';
    if (!newPassword || /\s/.test(newPassword)) return 'Das neue Passwort darf weder leer sein noch Leerzeichen haben.';
    member.passwordHash = tokens.hashPassword(member.id, newPassword);
    return PASSWORD_CHANGED;
  }

  /** Changes the member's nick. Returns an error message if that isn't possible. */
  private switchNick(member: Member, nick: string) {
    const { members, pushes } = this.community;
    // Worked out before the checks but stored only after them. With 700 the member keeps 200,
    // exactly 500 leaves 0 and is enough, and 400 gives -100 and is refused. A missing amount
    // counts as 0.
    const murvelAmount = (member.murvelAmount ?? 0) - NICK_SWITCH_COST;
    if (nickError(nick, members)) return 'Diesen Nickname kannst du leider nicht bekommen.';
    if (murvelAmount < 0) return 'Dafür reichen deine Murvel nicht.';
    this.community.change(member, { murvelAmount });
    // Has to be read before the rename, because the news and the messages below still need the old
    // nick.
    const oldNick = member.nick;
    members.rename(member, nick);
    tellNews(this.community, member, 'notifyNicknameChange', `hieß bisher ${oldNick}.`);
    const content = { __typename: 'ConversationNicknameChangeMessageContent', oldNick, newNick: nick } as const;
    for (const friend of this.community.relations.friendsOf(member)) {
      // Friends without this feature flag get no message in the conversation.
      if (!friend.featureFlags.includes(NICK_SWITCH_FLAG)) continue;
      const conversation = this.community.conversations.between(member, friend);
      this.community.conversations.notify(conversation, { sender: member, content, onlyFor: friend });
    }
    const disconnectReason = { __typename: 'ClientDisconnectReasonNicknameChanged', newNick: nick };
    // Sent after the rename and the messages, and to the member whose nick changed. The event that
    // closes the app follows in receive.
    pushes.send('systemEvent', { __typename: 'ClientDisconnected', user: member, disconnectReason }, member);
  }
}

export const appsResolvers: Resolvers = {
  AppsMutation: {
    // The result of the command is the ending of the type's name, so run must return endings that
    // the schema knows.
    sendSlashCommand(_, { event }: { event: { command: string } }, { community, session, viewer }) {
      return { __typename: `SendSlashCommand${community.commands.run(viewer, event.command, session)}` };
    },
    sendAppDataEvent(_, { event }: { event: AppDataEventInput }, { community, session, viewer }) {
      community.apps.receive(viewer, event, session);
      return {};
    },
    sendAppEvent: () => ({}),
    // Without a number of days the silence has no end, since the time becomes infinite. With 2
    // days it ends at now + 2 * DAY.
    sendSilenceCommand: (_, { channel, days }: { channel: string; days?: number }, context) =>
      silence(channel, context, days ?? Number.POSITIVE_INFINITY),
    // Zero days overwrites the stored end with the current time.
    sendRevertSilenceCommand: (_, { channel }: { channel: string }, context) => silence(channel, context, 0),
  },
  AppOpenEvent: {
    loaderUrl: ({ page }: { page: string }, _args, { origin }) => `${new URL(page, origin)}?client=web`,
    contentUrl: ({ page }: { page: string }, _args, { origin }) => `${new URL(page, origin)}`,
  },
};

function silence(channelName: string, { community: { channels, clock }, viewer }: RequestContext, days: number) {
  const group = channels.groupNamed(channelName);
  if (!group) return { __typename: 'SilenceCommandChannelNotFoundError' };
  channels.silencedUntil.of(viewer).set(group, clock.now() + days * DAY);
  return success;
}

/**
 * The nick after "info:" is compared without regard to case. For a member called Otter,
 * "info:otter" opens the overview and "info:Fuchs" opens the info app.
 */
function authenticityApp({ nick }: Member, parameter: string): string {
  if (parameter === 'marks') return 'AuthenticityMarkOverviewApp';
  const isOther = parameter.startsWith('info:') && parameter.slice(5).toLowerCase() !== nick.toLowerCase();
  return isOther ? 'AuthenticityInfoApp' : 'AuthenticityOverviewApp';
}

/** Returns the app that a command opens outside of a channel. */
export function appOfCommand(member: Member, name: string, parameter: string): string | undefined {
  // Cuts off JSON data at the end but keeps a suffix: "NickSwitchApp:overlay:{...}" gives
  // "NickSwitchApp:overlay".
  if (name === 'opensystemapp') return parameter.split(':{')[0];
  // Takes what follows ":open:". Without that part the result is undefined.
  if (name === 'apps') return parameter.split(':open:')[1];
  if (name === 'newauthenticity') return authenticityApp(member, parameter);
  // Must come before the table lookup, which handles "nickswitch" with other parameters.
  if (name === 'nickswitch' && parameter.startsWith('history:')) return 'NickHistoryApp';
  const app = entryOf(appCommands, name);
  // Passes the overlay wish on as a suffix, in the form that Apps.open splits off again. A command
  // without an app gives undefined.
  return app && parameter.includes(':overlay') ? `${app}:overlay` : app;
}
