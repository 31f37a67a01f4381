import { useService } from '#core/container/container-context.ts';
import { defineTexts } from '#core/i18n/define-texts.ts';
import { badgeMark } from '#core/modules/nav-bar-item.ts';
import { $I18n } from '#core/service-ids.ts';

const texts = defineTexts({ news: { id: 'navbar.news', de: 'Neues', en: 'News' } });

/** Returns the accessible name of an entry with its badge. A badge that is only a mark is named in words. */
export function useEntryName(title: string, badge: string | number | null | undefined): string {
  const i18n = useService($I18n);
  if (!badge) return title;
  return `${title} ${badge === badgeMark ? i18n.format(texts.news) : badge}`;
}
