import { actionBound, observableRef } from 'mobx';

/** The hint that two who write to each other so much could become friends. */
export interface FriendRecommendation {
  /** When it came, in ms; names it, too. */
  readonly timestamp: number;
  readonly wasSent: boolean;
  markSent(): void;
  removeRecommendation(): void;
}

export class FriendRecommendationsState {
  @observableRef private accessor _recommendations: readonly FriendRecommendation[] = [];

  get recommendations(): readonly FriendRecommendation[] {
    return this._recommendations;
  }

  @actionBound add(timestamp: number): void {
    const added = {
      timestamp,
      wasSent: false,
      markSent: () => this.markSent(timestamp),
      removeRecommendation: () => this.removeRecommendation(timestamp),
    };
    this._recommendations = [...this._recommendations, added];
  }

  @actionBound markSent(timestamp: number): void {
    this._recommendations = this._recommendations.map(each =>
      each.timestamp === timestamp ? { ...each, wasSent: true } : each,
    );
  }

  @actionBound removeRecommendation(timestamp: number): void {
    this._recommendations = this._recommendations.filter(each => each.timestamp !== timestamp);
  }

  @actionBound removeAll(): void {
    this._recommendations = [];
  }
}
