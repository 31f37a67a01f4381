/*
 * Lays out the coin, the amount and the buy sign in a row, with at most one strip above or below.
 * A happy hour takes the strip before a loyalty warning does. The warning's icon stands beside the
 * column and doesn't depend on which strip is shown.
 */
import type { ReactNode } from 'react';
import type { HappyHour } from '../promotion/promotion-service.ts';
import { BuySign } from './buy-sign.tsx';
import { HappyHourStrip } from './happy-hour-strip.tsx';
import type { LoyaltyWarning } from './loyalty.ts';
import { LoyaltyIcon, LoyaltyStrip } from './loyalty-warning.tsx';
import { MurvelCoin } from './murvel-coin.tsx';

export interface Balance {
  amount: ReactNode;
  happyHour: HappyHour | undefined;
  warning: LoyaltyWarning | undefined;
}

interface HorizontalBalanceProps extends Balance {
  /** "none" leaves the background to the parent. */
  background: 'default' | 'light' | 'none';
  staticIcon?: boolean | undefined;
  showLoyaltySystemIcon: boolean;
  /** "none" hides the happy hour here, for places that already show it. */
  stripLocation: 'none' | 'top' | 'bottom';
}

export function HorizontalBalance(props: HorizontalBalanceProps) {
  const { amount, happyHour, warning, background, staticIcon, showLoyaltySystemIcon, stripLocation } = props;
  // "none" counts as the bottom here, because a loyalty warning still needs a place.
  const location = stripLocation === 'top' ? 'top' : 'bottom';
  // With "none" the strip is free for a warning, though the buy sign below still shows the happy
  // hour.
  const isHappyHourShown = happyHour && stripLocation !== 'none';
  const strip = isHappyHourShown ? (
    <HappyHourStrip happyHour={happyHour} location={location} />
  ) : (
    warning && (
      // Next to its icon, the warning may be narrower than its text.
      <LoyaltyStrip warning={warning} location={location} minWidth={showLoyaltySystemIcon ? 0 : undefined} />
    )
  );
  // Names the pill's side of the strip: a strip at the top gives "belowStrip". Without a strip the
  // pill gets neither class.
  const attachedSide = location === 'top' ? 'belowStrip' : 'aboveStrip';
  return (
    <>
      {showLoyaltySystemIcon && warning && <LoyaltyIcon warning={warning} />}
      <div className="column">
        {location === 'top' && strip}
        <div className={`pill ${background} ${strip ? attachedSide : ''}`}>
          <MurvelCoin isStill={staticIcon} />
          <span className="amount">{amount}</span>
          <BuySign isHappyHour={Boolean(happyHour)} />
        </div>
        {location === 'bottom' && strip}
      </div>
    </>
  );
}
