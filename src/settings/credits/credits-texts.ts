/*
 * Holds the German and English wording for the two cards of the credits page. Each card takes
 * three entries: a header above it, a title and a longer text.
 */
import { defineTexts } from '#core/i18n/define-texts.ts';

/**
 * The entry named after a group is the small header above its card, while the one ending in
 * "Title" stands inside the card under the picture. The texts have no placeholders and are shown
 * as plain text, so a link or a value in them would also need a change in the page.
 */
export const creditsTexts = defineTexts({
  community: { id: 'COMMUNITY_CREDITS', de: 'Community Credits', en: 'Community Credits' },
  communityText: {
    id: 'COMMUNITY_CREDITS_TEXT',
    de: 'Wir bedanken uns recht herzlich bei allen aus der Community, die am Messenger beteiligt waren. Ohne euer konstruktives Feedback und eurer aktiven Mitgestaltung an der Entwicklung des Messenger wäre ein solch tolles Produkt nicht möglich gewesen. Ihr seid wirklich super!',
    en: "We would like to extend a big thank-you to everyone in the community contributing to the messenger.  Without your constructive feedback and active involvement in the development of the messenger, the results we've achieved would not have been possible.  You're the best!",
  },
  communityTitle: {
    id: 'COMMUNITY_CREDITS_TITLE',
    de: 'Ein großes fettes Dankeschön an alle!',
    en: 'A huge thanks to everyone!!',
  },
  developers: { id: 'DEVELOPER_CREDITS', de: 'Developer Credits', en: 'Developer Credits' },
  developersText: {
    id: 'DEVELOPER_CREDITS_TEXT',
    de: 'Im Folgenden werden die Zuordnungshinweise für Software von Drittanbietern dargelegt, die in Teilen der Desktop-Anwendung enthalten sein kann. Wir danken der Open-Source-Community für all ihre Beiträge.',
    en: 'Here are attribution notices for third-party software that my be used in this application.  We are grateful for everything the open source community has so graciously made available!',
  },
  developersTitle: { id: 'DEVELOPER_CREDITS_TITLE', de: 'Bibliotheken, die wir benutzen', en: 'Libraries that we use' },
});
