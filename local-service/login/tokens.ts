import { createHmac, randomBytes, randomUUID, timingSafeEqual } from 'node:crypto';
import { existsSync, mkdirSync, readFileSync, writeFileSync } from 'node:fs';
import { type Clock, MINUTE } from '../community/clock.ts';
import type { Member } from '../community/member.ts';

/**
 * Creates and checks tokens. They are signed instead of stored, so that a login survives a restart. They only contain
 * letters, digits, "-", "_" and ".", which need no escaping in cookies.
 */
export class Tokens {
  sessionLife = 30 * MINUTE;
  private readonly endedAt = new Map<string, number>();

  constructor(
    private readonly secret: string,
    private readonly clock: Clock,
  ) {}

  deviceTokenFor({ id, nick }: Member): string {
    return this.signed(`device.${id}.${Buffer.from(nick).toString('base64url')}`);
  }

  /** Returns the member that a device token belongs to. Undefined if the token is invalid. */
  holderOf(deviceToken: string | undefined): { id: string; nick: string } | undefined {
    const [kind, id, nick] = this.read(deviceToken);
    return kind === 'device' && id && nick ? { id, nick: Buffer.from(nick, 'base64url').toString() } : undefined;
  }

  /**
   * Returns a new session token. If an old one is given, the session stays the same, even if that token has expired.
   */
  sessionTokenFor(member: Member, oldToken?: string): { token: string; expiry: string } {
    const [, memberId] = this.read(oldToken);
    const session = (memberId === member.id && this.sessionOf(oldToken)) || randomUUID();
    const expiry = this.clock.now() + this.sessionLife;
    return { token: this.signed(`session.${member.id}.${expiry}.${Date.now()}.${session}`), expiry: String(expiry) };
  }

  /** Returns the session id of a token, which distinguishes the clients of a member. */
  sessionOf(sessionToken: string | undefined): string | undefined {
    const [kind, , , , session] = this.read(sessionToken);
    return kind === 'session' ? session : undefined;
  }

  memberIdOf(sessionToken: string | undefined): string | undefined {
    const [kind, memberId = '', expiry, madeAt] = this.read(sessionToken);
    const isOver = Number(expiry) <= this.clock.now() || Number(madeAt) <= (this.endedAt.get(memberId) ?? 0);
    return kind === 'session' && !isOver ? memberId : undefined;
  }

  /** Invalidates all current session tokens of the member. */
  endSessions(member: Member): void {
    this.endedAt.set(member.id, Date.now());
  }

  hashPassword(memberId: string, password: string): string {
    return this.sign(`password.${memberId}.${password}`);
  }

  /** Returns the key for an encrypted picture. */
  snapKeyFor(pictureId: string): string {
    return this.sign(`snap.${pictureId}`).slice(0, 32);
  }

  private signed(text: string): string {
    return `${text}.${this.sign(text)}`;
  }

  private read(token = ''): string[] {
    const end = token.lastIndexOf('.');
    const [text, signature] = [token.slice(0, Math.max(end, 0)), Buffer.from(token.slice(end + 1))];
    const expected = Buffer.from(this.sign(text));
    return signature.length === expected.length && timingSafeEqual(signature, expected) ? text.split('.') : [];
  }

  private sign(text: string): string {
    return createHmac('sha256', this.secret).update(text).digest('base64url');
  }
}

/** Returns the secret for signing tokens. It is created once and stored, because a new one would log everyone out. */
export function loadSecret(): string {
  if (process.env.LOCAL_SERVICE_SECRET) return process.env.LOCAL_SERVICE_SECRET;
  const folder = new URL('../../.cache/', import.meta.url);
  const file = new URL('local-service-secret', folder);
  if (!existsSync(file)) {
    mkdirSync(folder, { recursive: true });
    writeFileSync(file, randomBytes(32).toString('hex'), { mode: 0o600 });
  }
  return readFileSync(file, 'utf8');
}
