import type { ReactNode } from 'react';
import { Text } from '#ui/text/text.tsx';
import type { HappyHour } from '../promotion/promotion-service.ts';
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
  showLoyaltySystemIcon: boolean;
  /** "none" leaves the happy hour to others. */
  stripLocation: 'none' | 'top' | 'bottom';
}

export function HorizontalBalance(props: HorizontalBalanceProps) {
  const { amount, happyHour, warning, showLoyaltySystemIcon, stripLocation } = props;
  const location = stripLocation === 'top' ? 'top' : 'bottom';
  const isHappyHourShown = happyHour && stripLocation !== 'none';
  const strip = isHappyHourShown ? (
    <HappyHourStrip happyHour={happyHour} location={location} />
  ) : (
    warning && <LoyaltyStrip warning={warning} location={location} />
  );
  const attachedSide = location === 'top' ? 'belowStrip' : 'aboveStrip';
  return (
    <>
      {showLoyaltySystemIcon && warning && <LoyaltyIcon warning={warning} />}
      <div className="column">
        {location === 'top' && strip}
        <div className={`pill ${strip ? attachedSide : ''}`}>
          <MurvelCoin />
          <span className="amount">{amount}</span>
          <BuySign isHappyHour={Boolean(happyHour)} />
        </div>
        {location === 'bottom' && strip}
      </div>
    </>
  );
}

/** Says that there is more to have, and during a happy hour that it costs less. */
function BuySign({ isHappyHour }: { isHappyHour: boolean }) {
  const plus = (
    <Text type="body2" state="white" bold>
      +
    </Text>
  );
  if (!isHappyHour) return <span className="MurvelPlus">{plus}</span>;
  return (
    <span className="MurvelPlus turns" style={{ background: 'var(--happy-hour)' }}>
      {plus}
      <Text type="tiny" state="white" bold>
        %
      </Text>
    </span>
  );
}
