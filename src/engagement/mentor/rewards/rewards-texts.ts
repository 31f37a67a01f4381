/*
 * Defines the German and English texts of the rewards tab, from the card titles to the
 * requirements of the honorary membership. Some are templates whose placeholders the components
 * fill with numbers or with elements such as a link or an icon.
 */
import { defineTexts } from '#core/i18n/define-texts.ts';

/**
 * A placeholder must have the same name in both languages and in the `values` of the component
 * that uses it. `pointsNecessary` with "700" gives "starting from 700". The 60,000 of the honorary
 * membership is part of the sentence itself, so it has to be changed in each language.
 */
export const rewardsTexts = defineTexts({
  tab: { id: 'mentorsystem.rewards.info.tab', de: 'Belohnungen', en: 'Rewards' },
  startedChatTitle: {
    id: 'mentorsystem.rewards.info.started-chat.title',
    de: 'Belohnungen für begonnene Gespräche',
    en: 'Rewards for started conversations',
  },
  startedChatText: {
    id: 'mentorsystem.rewards.info.started-chat.text',
    de: 'Für je {count} begonnene Gespräche bekommst du 1 {murvel}',
    en: 'You get for every {count} started conversations 1 {murvel}',
  },
  mentorTitle: {
    id: 'mentorsystem.rewards.info.mentor.title',
    de: 'Belohnungen für Mentorpunkte',
    en: 'Rewards for mentor points',
  },
  retroSmileys: {
    id: 'mentorsystem.rewards.info.mentor.retro-smileys',
    de: 'Unsere Retro-Smileys',
    en: 'Our retro smileys',
  },
  pointsNecessary: {
    id: 'mentorsystem.rewards.info.mentor.points-necessary',
    de: 'ab {points}',
    en: 'starting from {points}',
  },
  honoraryMembership: {
    id: 'mentorsystem.rewards.info.mentor.honorary-membership.text',
    de: '{link} ab 60.000',
    en: '{link} from 60,000',
  },
  honoraryMembershipLink: {
    id: 'mentorsystem.rewards.info.mentor.honorary-membership.link-text',
    de: 'Ehrenmitgliedschaft',
    en: 'Honorary membership',
  },
  honoraryMembershipExplanation: {
    id: 'mentorsystem.rewards.info.mentor.honorary-membership.explanation',
    de: '(Voraussetzungen: mindestens 6 Monate Mitglied, Account vom Ehrenkomitee geprüft)',
    en: '(requirements: min. 6 months membership time, account checked by honorary committee)',
  },
});
