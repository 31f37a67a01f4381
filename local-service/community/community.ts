import type { UserField } from '#connection/schema.generated.ts';
import { Albums } from '../areas/albums.ts';
import { Apps } from '../areas/apps.ts';
import { Channels } from '../areas/channels.ts';
import { Commands } from '../areas/commands.ts';
import { Contacts } from '../areas/contacts.ts';
import { Conversations } from '../areas/conversations.ts';
import { Mentoring } from '../areas/mentor.ts';
import { Promotions, tellNews } from '../areas/notifications.ts';
import { Picora } from '../areas/picora.ts';
import { Presence } from '../areas/presence.ts';
import { createPrivacy } from '../areas/privacy.ts';
import { Visitors } from '../areas/profile.ts';
import { Settings } from '../areas/settings.ts';
import { Smileybox } from '../areas/smileybox.ts';
import { Tokens } from '../login/tokens.ts';
import { seedConversations } from '../seed/conversations.ts';
import { createStranger, seedMembers } from '../seed/members.ts';
import { seedRelations } from '../seed/relations.ts';
import { strangersNick } from '../seed/strangers.ts';
import { Clock } from './clock.ts';
import { Mailbox } from './mailbox.ts';
import type { Member } from './member.ts';
import { Members } from './members.ts';
import { Photos } from './photos.ts';
import { Pushes, type Subscriber } from './pushes.ts';
import { Relations } from './relations.ts';
import { Uploads } from './uploads.ts';

/** The fields of a member that clients can subscribe to, with their names in the subscription. */
const watchedFields = {
  isOnline: 'isOnline',
  currentOnlineChannelName: 'CurrentOnlineChannelName',
  murvelAmount: 'MurvelAmount',
  email: 'Email',
  verifiedPhoneNumber: 'VerifiedPhoneNumber',
  loyalty: 'EvergreenData',
} satisfies { [Field in keyof Member]?: UserField };

/** The current state of the community. A reset creates a new one. */
export class Community {
  private readonly timers = new Set<NodeJS.Timeout>();
  private strangers = 0;
  readonly clock = new Clock();
  readonly pushes = new Pushes();
  readonly relations = new Relations();
  readonly photos = new Photos();
  readonly uploads = new Uploads();
  readonly settings = new Settings();
  readonly smileybox = new Smileybox(this);
  readonly conversations = new Conversations(this);
  readonly contacts = new Contacts(this);
  readonly mentoring = new Mentoring(this);
  readonly visitors = new Visitors(this);
  readonly promotions = new Promotions(this);
  readonly apps = new Apps(this);
  readonly commands = new Commands(this);
  readonly privacy = createPrivacy(this);
  /** Upload tokens for the first profile picture of newly registered members. */
  readonly passes = new Map<Member, string>();
  readonly mailbox = new Mailbox();
  /** PINs sent by text message, by the id of the registration. */
  readonly pins = new Map<string, { readonly pin: string; readonly validUntil: number; tries: number }>();
  /** The members who have requested a new password, by the token in the link. */
  readonly resets = new Map<string, Member>();
  readonly tokens: Tokens;
  readonly members: Members;
  readonly presence: Presence;
  readonly channels: Channels;
  readonly albums: Albums;
  readonly picora: Picora;

  constructor(secret: string) {
    this.tokens = new Tokens(secret, this.clock);
    const hashPassword = this.tokens.hashPassword.bind(this.tokens);
    this.members = new Members(seedMembers(this.clock.now(), hashPassword));
    this.presence = new Presence(this);
    this.channels = new Channels(this);
    this.albums = new Albums(this);
    this.picora = new Picora(this);
    seedRelations(this);
    seedConversations(this);
    this.deleteAccount(this.members.named('Gast von nebenan'));
    this.pushes.onListen = (field, subscriber) => this.sendChannelState(field, subscriber);
  }

  /**
   * Sends a new subscriber the state of its channel. A client may join a channel before it subscribes, and stays in it
   * when it is reloaded.
   */
  private sendChannelState(field: string, { member, session }: Subscriber): void {
    this.channels.resume(member, session);
    const channel = this.channels.whereIs(member, session);
    if (channel && field === 'channelEvent') this.channels.showBadges(channel, channel.participants, [member]);
    if (channel && field === 'appEvent') this.apps.openForChannel(member, channel);
  }

  /** Adds simulated members. */
  addSimulatedMembers(count: number): Member[] {
    return Array.from({ length: count }, () => {
      const member = createStranger(this.members.nextId(), strangersNick(this.strangers++), this.clock.now());
      this.members.add(member);
      return member;
    });
  }

  deleteAccount(member: Member): void {
    this.channels.leave(member);
    this.members.deleteAccount(member);
  }

  /** Changes a member's record and notifies the subscribers of the changed fields. */
  change(member: Member, change: Partial<Member>): void {
    Object.assign(member, change);
    const changed = Object.entries(watchedFields).filter(([name]) => name in change);
    if (changed.length > 0) this.pushes.sendChange(member, ...changed.map(([, field]) => field));
    if ('isAdFree' in change) this.pushes.send('isAdFreeChanged', member, member);
    if ('pictureVersion' in change) this.tellPicture(member);
    if (Object.keys(change).some(name => /MurvelsPlus/i.test(name))) this.tellPremium(member);
  }

  private tellPicture(member: Member): void {
    this.channels.tellChannelOf(member, 'ProfilePictureChanged');
    if (member.hasPicture) tellNews(this, member, 'notifyProfilePictureChange', 'hat ein neues Profilbild.');
  }

  /**
   * Notifies the client of everything that depends on the premium status: the names of visitors, the photo game and the
   * frame around the picture.
   */
  private tellPremium(member: Member): void {
    this.pushes.send('hasMurvelsPlusChanged', member, member);
    this.visitors.tellVisibility(member);
    this.channels.tellChannelOf(member, 'ProfilePictureOverlaysChanged');
    if (member.hasMurvelsPlus) this.pushes.send('picoraEvent', { __typename: 'PicoraPremiumAcquired' }, member);
  }

  /** Calls a function later, unless the community has been reset by then. */
  later(delay: number, action: () => void): void {
    const timer = setTimeout(() => {
      this.timers.delete(timer);
      action();
    }, delay);
    this.timers.add(timer);
  }

  /** Calls a function repeatedly. Returns a function that stops it. */
  repeat(interval: number, action: () => void): () => void {
    const timer = setInterval(action, interval);
    this.timers.add(timer);
    return () => {
      clearInterval(timer);
      this.timers.delete(timer);
    };
  }

  dispose(): void {
    for (const timer of this.timers) clearTimeout(timer);
  }
}
