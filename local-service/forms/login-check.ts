/*
 * Checks nick and password and answers with a token, an error or the details of a lock. The member
 * is looked up first because the password hash also depends on its id.
 */
import { DAY } from '../community/clock.ts';
import { readForm, sendJson, type Visit } from '../server/http.ts';
import type { Service } from '../server/service.ts';

/** Handles the login form of the landing pages. Returns a device token. */
export async function checkLogin({ request, response }: Visit, { community }: Service): Promise<void> {
  const form = await readForm(request);
  const nick = String(form.get('nick') ?? '').trim();
  const { clock, members, tokens } = community;
  const member = members.withNick(nick);
  if (!member) return sendJson(response, { error: `Den Nickname „${nick}“ gibt es nicht.` });
  if (member.passwordHash !== tokens.hashPassword(member.id, String(form.get('pwd') ?? ''))) {
    return sendJson(response, { error: 'Das Passwort ist leider falsch.' });
  }
  const refusal = member.loginRefusal;
  // A refusal that applies somewhere other than the form doesn't stop the login here, so the
  // client still gets its token.
  if (refusal?.at !== 'form') return sendJson(response, { jwt: tokens.deviceTokenFor(member) });
  // With 3 days, the lock is temporary and ends three days after this attempt. Without days, it is
  // permanent.
  sendJson(response, {
    error: 'Dieser Account ist gesperrt.',
    errorDetails: {
      lock_type: refusal.days ? 'Temporary' : 'Permanent',
      locked_until: refusal.days && clock.now() + refusal.days * DAY,
      reason: refusal.reasons,
      admin: refusal.contact,
      target: member.nick,
    },
  });
}
