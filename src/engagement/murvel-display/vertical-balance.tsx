/*
 * Renders the coin, the amount and a possible loyalty warning. A happy hour takes precedence: the
 * amount then shares its place with the percent sign, and the warning is left out even if there is
 * one.
 */
import { Text } from '#ui/text/text.tsx';
import type { Balance } from './horizontal-balance.tsx';
import { LoyaltyIcon, LoyaltyStrip } from './loyalty-warning.tsx';
import { MurvelCoin } from './murvel-coin.tsx';

/** The balance for the narrow navigation bar. During a happy hour, the amount alternates with a percent sign. */
export function VerticalBalance({ amount, happyHour, warning }: Balance) {
  // The strip's box is only 34 px wide, less than the default minimum of 110 px in MurvelStrip,
  // hence the explicit minWidth of 0.
  return (
    <>
      <MurvelCoin />
      {happyHour ? (
        <div className="MurvelSwap">
          <span>{amount}</span>
          <span>
            <span className="MurvelPlus" style={{ background: 'var(--happy-hour)' }}>
              <Text type="tiny" state="white" bold>
                %
              </Text>
            </span>
          </span>
        </div>
      ) : (
        amount
      )}
      {!happyHour && warning && (
        <>
          <LoyaltyIcon warning={warning} />
          <div style={{ width: 34 }}>
            <LoyaltyStrip warning={warning} location="top" minWidth={0} />
          </div>
        </>
      )}
    </>
  );
}
