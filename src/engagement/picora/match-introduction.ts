import { defineTexts } from '#core/i18n/define-texts.ts';
import type { Introduction } from '#messenger/service-ids.ts';
import type { MatchesService } from './matches-service.ts';
import { $MatchesService } from './service-ids.ts';

const texts = defineTexts({
  title: {
    id: 'newContact.title.picoraMatch',
    de: 'Du und {name} seid ein Picora-Match!',
    en: 'You and {name} are a Picora Match!',
  },
});

/** Introduces new matches above their conversations. */
export class MatchIntroduction implements Introduction {
  static readonly inject = [$MatchesService] as const;

  readonly title = texts.title;

  constructor(private readonly matches: MatchesService) {}

  appliesTo(partnerId: string): boolean {
    return this.matches.isNewMatch(partnerId);
  }
}
