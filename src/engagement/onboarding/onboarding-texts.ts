/*
 * Holds the German and English texts of the onboarding dialog. The close and next texts label its
 * button whatever the pages are, while the condensed texts fill the one page in releasePages and
 * so belong to that release. They are passed around as descriptors and formatted only when
 * rendered.
 */
import { defineTexts } from '#core/i18n/define-texts.ts';

export const onboardingTexts = defineTexts({
  close: { id: 'onboarding.modal.button-close.text', de: "Los geht's!", en: "Let's go!" },
  next: { id: 'onboarding.modal.button-next.text', de: 'Weiter', en: 'Next' },
  condensedHighlight: {
    id: 'onboarding.modal.condensed-mode.highlight',
    de: 'Gestalte dein Murvels',
    en: 'Design your Murvels',
  },
  condensedHeadline: {
    id: 'onboarding.modal.condensed-mode.headline',
    de: 'Mehr Platz für wichtiges',
    en: 'More space for important things',
  },
  condensedDescription: {
    id: 'onboarding.modal.condensed-mode.description',
    de: 'Mit der neuen klassischen Darstellung kommt Nostalgie-Stimmung auf. Du kannst jetzt zwischen der platzsparenden klassischen und der modernen Ansicht für Channel wählen.',
    en: 'The new classic design creates a nostalgic mood. You can now choose between the space-saving classic and modern views for channels.',
  },
});
