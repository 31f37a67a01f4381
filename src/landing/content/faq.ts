import type { AccordionItem } from '../faq/accordion.tsx';

const link = (label: string, href: string) => `<a href="${href}">${label}</a>`;

export const questions: AccordionItem[] = [
  {
    question: 'Kostet Murvels etwas?',
    answer:
      'Nein. Anmelden, chatten und spielen kannst du kostenlos. Geld kosten nur Extras wie Murvels Plus, und auch die nur, wenn du sie dir aussuchst.',
  },
  {
    question: 'Was ist ein Murvel?',
    answer:
      'Die Währung im Chat. Du kannst Murvel sammeln, für Smileys und Spiele ausgeben oder jemandem schenken, der gerade ein bisschen Freude gebrauchen kann.',
  },
  {
    question: 'Wie registriere ich mich?',
    answer: `Beantworte ${link('auf der Startseite', '/landing-page/index.html')} ein paar kurze Fragen, such dir einen Nickname aus, und schon bist du drin. Das dauert ungefähr eine Minute.`,
  },
  {
    question: 'Warum braucht ihr meine Handynummer?',
    answer:
      'Manchmal bitten wir darum, damit niemand mit hundert Accounts Unfug treibt. Wir schicken dir eine PIN, du tippst sie ein, fertig. Im Chat sieht deine Nummer niemand.',
  },
  {
    question: 'Ich habe mein Passwort vergessen. Was nun?',
    answer: `Halb so wild. Tipp ${link('beim Login', '/landing-page/login/index.html')} auf „Passwort vergessen?“ und trag deinen Nickname ein. Dann bekommst du eine E-Mail mit einem Link, über den du ein neues festlegst.`,
  },
  {
    question: 'Jemand benimmt sich daneben. Was kann ich tun?',
    answer:
      'Wähl im Menü der Person „Melden“, dann sieht sich unser Team die Sache an. Mit „Ignorieren“ hast du sofort deine Ruhe.',
  },
  {
    question: 'Was bringt Murvels Plus?',
    answer:
      'Ein paar Vorteile, die das Chatten noch schöner machen. Welche das gerade sind und was sie kosten, steht im Chat unter „Murvels Plus“, bevor du etwas bezahlst.',
  },
  {
    question: 'Wie lösche ich meinen Account?',
    answer:
      'Unter „Account löschen“ in den Einstellungen. Läuft noch ein Abo, kündige es vorher. Und verschenk deine Murvel, bevor du gehst: Mitnehmen kannst du sie nicht.',
  },
];
