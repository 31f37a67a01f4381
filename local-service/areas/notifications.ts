import type { HappyHourPromotion } from '#connection/schema.generated.ts';
import type { Community } from '../community/community.ts';
import type { Member } from '../community/member.ts';
import { PerMember } from '../community/per-member.ts';
import type { Resolvers } from '../server/executable-schema.ts';

/** Special offers that everybody can use while they last. */
export class Promotions {
  happyHour: HappyHourPromotion | undefined;
  readonly pushTokens = new PerMember<Set<string>>(() => new Set());

  constructor(private readonly community: Community) {}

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
    const promotion = this.happyHour;
    this.happyHour = undefined;
    if (promotion)
      this.community.pushes.send('promotionEvent', { __typename: 'PromotionEndedEvent', promotion }, () => true);
  }
}

export const notificationResolvers: Resolvers = {
  PushnotificationMutation: {
    registerFirebaseInstanceId(_, { instanceId }: { instanceId: string }, { community, viewer }) {
      community.promotions.pushTokens.of(viewer).add(instanceId);
      return {};
    },
    removeFirebaseInstanceId(_, { instanceId }: { instanceId: string }, { community }) {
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
