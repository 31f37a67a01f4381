import type { Member } from './member.ts';

/** All members, by id and by nick. */
export class Members {
  private readonly byId = new Map<string, Member>();
  private readonly byNick = new Map<string, Member>();

  constructor(members: readonly Member[]) {
    for (const member of members) this.add(member);
  }

  get all(): Member[] {
    return [...this.byNick.values()];
  }

  nextId(): string {
    return String(Math.max(...[...this.byId.keys()].map(Number)) + 1);
  }

  add(member: Member): void {
    this.byId.set(member.id, member);
    this.byNick.set(member.nick.toLowerCase(), member);
  }

  get(id: string | undefined): Member | undefined {
    return this.byId.get(id ?? '');
  }

  /** Returns the member with this nick. With `orFormerNick`, previous nicks are searched as well. */
  withNick(nick: string, orFormerNick = false): Member | undefined {
    const wanted = nick.trim().toLowerCase();
    const member = this.byNick.get(wanted);
    if (member || !orFormerNick) return member;
    return this.all.find(({ aliasNicks }) => aliasNicks.some(alias => alias.toLowerCase() === wanted));
  }

  /** Like `withNick`, but throws if the member doesn't exist. For the initial data and the bots. */
  named(nick: string): Member {
    const member = this.withNick(nick);
    if (!member) throw new Error(`There is no member "${nick}"`);
    return member;
  }

  /** Deletes a member's account. Their messages stay, but without a nick. */
  deleteAccount(member: Member): void {
    this.byNick.delete(member.nick.toLowerCase());
    Object.assign(member, { nick: '', readMe: '', hasPicture: false, isOnline: false });
  }

  rename(member: Member, nick: string): void {
    this.byNick.delete(member.nick.toLowerCase());
    member.aliasNicks = [...member.aliasNicks, member.nick];
    member.nick = nick;
    this.byNick.set(nick.toLowerCase(), member);
  }
}
