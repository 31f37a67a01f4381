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
  /** "none" leaves everything to the ground that it stands on. */
  background: 'default' | 'light' | 'none';
  staticIcon?: boolean | undefined;
  showLoyaltySystemIcon: boolean;
  /** "none" leaves the happy hour to others. */
  stripLocation: 'none' | 'top' | 'bottom';
}

export function HorizontalBalance(props: HorizontalBalanceProps) {
  const { amount, happyHour, warning, background, staticIcon, showLoyaltySystemIcon, stripLocation } = props;
  const location = stripLocation === 'top' ? 'top' : 'bottom';
  const isHappyHourShown = happyHour && stripLocation !== 'none';
  const strip = isHappyHourShown ? (
    <HappyHourStrip happyHour={happyHour} location={location} />
  ) : (
    warning && (
      // Beside its icon, the warning needs no room for all of its words.
      <LoyaltyStrip warning={warning} location={location} minWidth={showLoyaltySystemIcon ? 0 : undefined} />
    )
  );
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
