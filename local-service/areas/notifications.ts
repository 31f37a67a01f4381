/*
 * Keeps the running promotion and the push tokens, tells contacts about a member's changes, and
 * answers the token, promotion and payment requests. The resolvers reach the shared state through
 * community.promotions, so a promotion set there by startHappyHour shows up in activePromotions
 * until endHappyHour clears it. Starting and ending are also sent as events to all subscribers,
 * while tellNews picks its recipients by relation and notification settings.
 */
import type { HappyHourPromotion } from '#connection/schema.generated.ts';
import type { Community } from '../community/community.ts';
import { plain, richText } from '../community/formatted-text.ts';
import type { Member } from '../community/member.ts';
import { PerMember } from '../community/per-member.ts';
import type { Resolvers } from '../server/executable-schema.ts';

type NewsKind = 'notifyNicknameChange' | 'notifyProfilePictureChange';
type WantedNews = { readonly __typename: string } & Readonly<Record<NewsKind, boolean>>;

/** The current happy hour, and the push tokens of all members. */
export class Promotions {
  happyHour: HappyHourPromotion | undefined;
  readonly pushTokens = new PerMember<Set<string>>(() => new Set());

  constructor(private readonly community: Community) {}

  /**
   * The duration is added to the clock's current time, so it must use the clock's unit.
   * endTimestamp only informs clients; the promotion stays active here until endHappyHour is
   * called.
   */
  startHappyHour(duration: number, maxBonusPercentage: number): void {
    this.happyHour = {
      __typename: 'HappyHourPromotion',
      color: { __typename: 'Color', red: 226, green: 78, blue: 112, alpha: 1 },
      endTimestamp: String(this.community.clock.now() + duration),
      maxBonusPercentage,
    };
    this.community.pushes.send(
      'promotionEvent',
      { __typename: 'PromotionStartedEvent', newPromotion: this.happyHour },
      () => true,
    );
  }

  endHappyHour(): void {
    // Kept in a variable because the event must still carry the promotion after the field is
    // cleared. A second call finds undefined and sends nothing.
    const promotion = this.happyHour;
    this.happyHour = undefined;
    if (promotion)
      this.community.pushes.send('promotionEvent', { __typename: 'PromotionEndedEvent', promotion }, () => true);
  }
}

/** Notifies all members who have subscribed to news of this kind about a friend or someone on their watchlist. */
export function tellNews(community: Community, member: Member, kind: NewsKind, words: string): void {
  // The type is checked first, so a status of any other type counts as a refusal whatever its
  // flags say.
  const isWanted = (status: WantedNews) => status.__typename === 'NotificationEnabled' && status[kind];
  const notification = {
    key: 'FriendNews',
    title: 'Neues von deinen Kontakten',
    description: richText(plain(member.nick, { bold: true }), ` ${words}`),
    callToAction: { text: 'Profil ansehen', slashCommand: `/w ${member.nick}` },
  };
  community.pushes.send('notificationReceived', notification, ({ member: other }) => {
    // The relation is read from the recipient's side: it matters whether they watch the member,
    // not the reverse. A friend who has switched off friend news still gets the notification if
    // the member is on their watchlist and they want watchlist news.
    const { friendState, isOnWatchlist } = community.relations.of(other, member);
    const { friendStatus, watchlistStatus } = community.settings.notifications.of(other);
    return (friendState === 'FRIENDS' && isWanted(friendStatus)) || (isOnWatchlist && isWanted(watchlistStatus));
  });
}

export const notificationResolvers: Resolvers = {
  PushnotificationMutation: {
    registerFirebaseInstanceId(_, { instanceId }: { instanceId: string }, { community, viewer }) {
      community.promotions.pushTokens.of(viewer).add(instanceId);
      return {};
    },
    removeFirebaseInstanceId(_, { instanceId }: { instanceId: string }, { community }) {
      // The token is removed from every member, not just the viewer, so none stays with an account
      // that used the same token earlier. Deleting an absent token does nothing.
      const forget = (member: Member) => community.promotions.pushTokens.of(member).delete(instanceId);
      community.members.all.forEach(forget);
      return {};
    },
  },
  PromotionsQuery: {
    activePromotions: (_, _args, { community }) =>
      community.promotions.happyHour ? [community.promotions.happyHour] : [],
  },
  PaymentMutation: {
    startWebPayment: (_, { product }: { product: string }, { origin }) => ({
      paymentUrl: `${origin}/apps/MurvelShopApp?product=${encodeURIComponent(product)}`,
    }),
  },
};
