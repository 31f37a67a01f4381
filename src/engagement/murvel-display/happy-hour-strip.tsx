import { FormattedMessage } from '#core/i18n/formatted-message.tsx';
import { declareMessage } from '#core/i18n/message-descriptor.ts';
import { Text } from '#ui/text/text.tsx';
import { colorToRgba } from '#ui/theme/color.ts';
import { useCountdown } from '../promotion/countdown.ts';
import type { HappyHour } from '../promotion/promotion-service.ts';
import { MurvelStrip } from './murvel-strip.tsx';

const name = declareMessage({ id: 'murveldisplay.happyhour.name' });
const remaining = declareMessage({ id: 'murveldisplay.happyhour.remaining' });

/** Says in turn what it is, and how long it lasts. */
export function HappyHourStrip({ happyHour, location }: { happyHour: HappyHour; location: 'top' | 'bottom' }) {
  const [timer] = useCountdown(Number.parseInt(happyHour.endTimestamp, 10));
  return (
    <MurvelStrip color={colorToRgba(happyHour.color)} location={location}>
      <div className="MurvelSwap">
        <Text type="tiny" bold>
          <FormattedMessage id={name} />
        </Text>
        <Text type="tiny" style={{ fontVariantNumeric: 'tabular-nums' }}>
          <FormattedMessage id={remaining} values={{ timer: <strong key="timer">{timer}</strong> }} />
        </Text>
      </div>
    </MurvelStrip>
  );
}
