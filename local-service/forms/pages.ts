/*
 * Renders simple HTML pages: fixed notices, the mailbox, and a confirmation that repeats the
 * fields of an order. Texts from letters and requests pass through escapeHtml before they become
 * part of the markup, and anything added to these pages has to do the same.
 */
import { escapeHtml, readForm, sendPage, type Visit } from '../server/http.ts';
import type { Service } from '../server/service.ts';

const notices: Readonly<Record<string, readonly [title: string, text: string]>> = {
  '/agb': [
    'Allgemeine Geschäftsbedingungen',
    'Seid nett zueinander. Alles Weitere steht hier, wenn die Community umzieht.',
  ],
  '/datenschutz': [
    'Datenschutzerklärung',
    'Alles, was du hier schreibst, bleibt auf diesem Computer und ist nach einem Neustart vergessen.',
  ],
  '/impressum': ['Impressum', 'Diese Community läuft auf deinem eigenen Computer.'],
  '/hilfe': ['Hilfe', 'Hier steht die Antwort auf deine Frage. Bis dahin hilft dir bestimmt jemand im Chat.'],
  '/forum': ['Forum', 'Hier reden alle über alles. Heute reden sie lieber im Chat.'],
  '/wiki': ['Wiki', 'Hier steht, was Mitglieder über die Community zusammengetragen haben.'],
  '/photo-desk': ['Fotos prüfen', 'Hier sieht sich das Team die Fotos an. Heute ist alles erledigt.'],
};

/** Shows a placeholder for pages that the local service doesn't have. Each entry also covers all paths below it. */
export function sendNotice({ response, url }: Visit): void {
  // Only the first segment counts: /hilfe/chat/1 has 'hilfe' at index 1 and finds the entry
  // '/hilfe'. An unknown segment leads to the title 'Nicht gefunden' with an empty paragraph.
  const [title, text] = notices[`/${url.pathname.split('/')[1]}`] ?? ['Nicht gefunden', ''];
  sendPage(response, title, `<p>${escapeHtml(text)}</p>`);
}

/** Shows the e-mails and text messages that a real service would have sent. */
export function sendMailbox({ response }: Visit, { community }: Service): void {
  // Cells and rows have no end tags, which HTML permits in tables. A letter without a link just
  // shows its text.
  const rows = community.mailbox.letters.map(
    ({ to, text, link }) =>
      `<tr><td>${escapeHtml(to)}<td>${escapeHtml(text)} ${link ? `<a href="${escapeHtml(link)}">Link</a>` : ''}`,
  );
  sendPage(
    response,
    'Postfach',
    rows.length > 0 ? `<table><tr><th>An<th>Nachricht${rows.join('')}</table>` : '<p>Keine Post.</p>',
  );
}

export async function confirmOrder({ request, response }: Visit): Promise<void> {
  // Spreading the form gives one pair per submitted value, so a name that was sent twice gets two
  // rows.
  const rows = [...(await readForm(request))].map(
    ([name, value]) => `<tr><th>${escapeHtml(name)}<td>${escapeHtml(String(value))}`,
  );
  sendPage(response, 'Danke für deine Bestellung!', `<table>${rows.join('')}</table>`);
}
