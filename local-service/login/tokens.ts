import { createHmac, randomBytes, randomUUID, timingSafeEqual } from 'node:crypto';
import { existsSync, mkdirSync, readFileSync, writeFileSync } from 'node:fs';
import { type Clock, MINUTE } from '../community/clock.ts';
import type { Member } from '../community/member.ts';

/**
 * Tokens are signed texts, not entries of a list: a login outlives a restart of the service.
 * They consist of letters, digits, "-", "_" and ".", so that they can stand in a cookie as they are.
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

  /** Whom a device token was made for; nothing if it wasn't made here. */
  holderOf(deviceToken: string | undefined): { id: string; nick: string } | undefined {
    const [kind, id, nick] = this.read(deviceToken);
    return kind === 'device' && id && nick ? { id, nick: Buffer.from(nick, 'base64url').toString() } : undefined;
  }

  /** Whoever brings the old token goes on with the same session, also when the token has run out. */
  sessionTokenFor(member: Member, oldToken?: string): { token: string; expiry: string } {
    const [, memberId] = this.read(oldToken);
    const session = (memberId === member.id && this.sessionOf(oldToken)) || randomUUID();
    const expiry = this.clock.now() + this.sessionLife;
    return { token: this.signed(`session.${member.id}.${expiry}.${Date.now()}.${session}`), expiry: String(expiry) };
  }

  /** Tells the clients of one member apart. */
  sessionOf(sessionToken: string | undefined): string | undefined {
    const [kind, , , , session] = this.read(sessionToken);
    return kind === 'session' ? session : undefined;
  }

  memberIdOf(sessionToken: string | undefined): string | undefined {
    const [kind, memberId = '', expiry, madeAt] = this.read(sessionToken);
    const isOver = Number(expiry) <= this.clock.now() || Number(madeAt) <= (this.endedAt.get(memberId) ?? 0);
    return kind === 'session' && !isOver ? memberId : undefined;
  }

  /** Whatever session tokens the member has stop working now. */
  endSessions(member: Member): void {
    this.endedAt.set(member.id, Date.now());
  }

  hashPassword(memberId: string, password: string): string {
    return this.sign(`password.${memberId}.${password}`);
  }

  /** The key of one enciphered picture. */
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

/** Made at the first start and kept, or every restart would log everybody out. */
export function keptSecret(): string {
  if (process.env.LOCAL_SERVICE_SECRET) return process.env.LOCAL_SERVICE_SECRET;
  const folder = new URL('../../.cache/', import.meta.url);
  const file = new URL('local-service-secret', folder);
  if (!existsSync(file)) {
    mkdirSync(folder, { recursive: true });
    writeFileSync(file, randomBytes(32).toString('hex'), { mode: 0o600 });
  }
  return readFileSync(file, 'utf8');
}
