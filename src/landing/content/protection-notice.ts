import { document, link, paragraph } from './rich-text.ts';

/** The provider of the bot protection requires this notice on every page with a form. */
export const protectionNotice = document(
  paragraph(
    'Diese Seite ist durch ReCaptcha geschützt und es gelten die Google ',
    link('Datenschutzerklärung', 'https://policies.google.com/privacy'),
    ' und ',
    link('AGB', 'https://policies.google.com/terms'),
    '.',
  ),
);
