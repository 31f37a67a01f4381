/*
 * Renders a colored strip for a running happy hour, with its name and a countdown inside one
 * swapping element. The countdown hook supplies the time, which is put in bold into the translated
 * sentence.
 */
import { FormattedMessage } from '#core/i18n/formatted-message.tsx';
import { Text } from '#ui/text/text.tsx';
import { colorToRgba } from '#ui/theme/color.ts';
import { useCountdown } from '../promotion/countdown.ts';
import type { HappyHour } from '../promotion/promotion-service.ts';
import { murvelDisplayTexts } from './murvel-display-texts.ts';
import { MurvelStrip } from './murvel-strip.tsx';

/** Alternates between the name of the happy hour and the time left. */
export function HappyHourStrip({ happyHour, location }: { happyHour: HappyHour; location: 'top' | 'bottom' }) {
  // The end arrives as a string and is read as a decimal number. Digits of equal width keep the
  // text from shifting while the timer runs.
  const [timer] = useCountdown(Number.parseInt(happyHour.endTimestamp, 10));
  return (
    <MurvelStrip color={colorToRgba(happyHour.color) ?? 'accent'} location={location}>
      <div className="MurvelSwap">
        <Text type="tiny" bold>
          <FormattedMessage id={murvelDisplayTexts.happyHour} />
        </Text>
        <Text type="tiny" style={{ fontVariantNumeric: 'tabular-nums' }}>
          <FormattedMessage
            id={murvelDisplayTexts.remaining}
            values={{ timer: <strong key="timer">{timer}</strong> }}
          />
        </Text>
      </div>
    </MurvelStrip>
  );
}
