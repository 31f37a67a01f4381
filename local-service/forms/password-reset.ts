/*
 * Resets a password in two requests. The first stores a random token for the member and puts a
 * link containing it into the mailbox; the second finds the member by that token and replaces the
 * password hash. The token is all that connects the two steps.
 */
import { randomUUID } from 'node:crypto';
import { readForm, sendJson, type Visit } from '../server/http.ts';
import type { Service } from '../server/service.ts';

export async function startReset({ request, response, url }: Visit, { community }: Service): Promise<void> {
  const { mailbox, members, resets } = community;
  const member = members.withNick(String((await readForm(request)).get('nickname') ?? ''));
  if (!member) return sendJson(response, { success: false, errorMsg: 'Diesen Nickname kennen wir nicht.' });
  // The address only has to exist. The letter itself is addressed to the nick.
  if (!member.email) {
    return sendJson(response, { success: false, errorMsg: 'Zu diesem Nickname kennen wir keine E-Mail-Adresse.' });
  }
  const token = randomUUID();
  resets.set(token, member);
  const link = `${url.origin}/landing-page/reset-password.html?token=${token}`;
  mailbox.send({ to: member.nick, text: 'Hier kannst du ein neues Passwort festlegen:', link });
  sendJson(response, { success: true });
}

export async function setNewPassword({ request, response }: Visit, { community }: Service): Promise<void> {
  const form = await readForm(request);
  const token = String(form.get('token') ?? '');
  const password = String(form.get('password') ?? '');
  const member = community.resets.get(token);
  if (!member)
    return sendJson(response, {
      success: false,
      errorMsg: 'Dieser Link gilt nicht mehr. Fordere bitte einen neuen an.',
    });
  // The login page trims the password, so one that begins or ends with a space would never work.
  if (!password || /\s/.test(password)) {
    return sendJson(response, { success: false, errorMsg: 'Dein Passwort darf keine Leerzeichen enthalten.' });
  }
  // Happens after the password check, so a refused password can be corrected with the same link,
  // while a successful reset uses the token up.
  community.resets.delete(token);
  // The login form hashes with the same member id, so both places must change together.
  member.passwordHash = community.tokens.hashPassword(member.id, password);
  sendJson(response, { success: true });
}
