import { actionBound, observableRef } from 'mobx';

/** A suggestion to become friends, for two members who write to each other a lot. */
export interface FriendRecommendation {
  /** The time when the suggestion arrived, in ms. Also identifies it. */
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
