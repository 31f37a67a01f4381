/*
 * Describes the game's page in the settings and its link in the sections group.
 */
import { defineTexts } from '#core/i18n/define-texts.ts';
import type { SettingsPage } from '#settings/service-ids.ts';
import { IconPicora } from '#ui/icons/navigation-icons.ts';
import { PicoraSettings } from './picora-settings.tsx';

/**
 * Merges the route into the settings' own interface; `undefined` means that it takes no
 * parameters.
 */
declare module '#settings/service-ids.ts' {
  interface SettingsRoutes {
    PicoraSettings: undefined;
  }
}

const texts = defineTexts({ title: { id: 'settings.picora.title', de: 'Picora', en: 'Picora' } });

export const picoraSettingsPage: SettingsPage = {
  path: 'PicoraSettings',
  title: 'Picora',
  Screen: PicoraSettings,
  link: { group: 'sections', icon: IconPicora, title: texts.title, event: 'Picora_Clicked' },
};
