/*
 * Renders a running happy hour as a coloured bar with a countdown and the highest bonus. The
 * countdown hook renders the bar again each second, which updates the text and also lets the bar
 * vanish by itself after the end.
 */
import { defineTexts } from '#core/i18n/define-texts.ts';
import { FormattedMessage } from '#core/i18n/formatted-message.tsx';
import { useOpenApp } from '#shell/commands/use-open-app.ts';
import { Flex } from '#ui/layout/box.tsx';
import { getPressableProps } from '#ui/layout/press.ts';
import happyHourPicture from '#ui/pictures/happy-hour.svg';
import { Text } from '#ui/text/text.tsx';
import { colorToRgba } from '#ui/theme/color.ts';
import { useContentClass } from '#ui/theme/theme-scope.tsx';
import { useCountdown } from './countdown.ts';
import type { HappyHour } from './promotion-service.ts';

/**
 * The spaces and dashes at the edges belong to the texts, as they are joined without any others:
 * HAPPY HOUR - ENDS IN 00:01:05 - up to 50% more.
 */
const happyHourTexts = defineTexts({
  endsIn: { id: 'happyhourbanner.endsin', de: ' - NOCH ', en: ' - ENDS IN ' },
  bonus: {
    id: 'happyhourbanner.bonus',
    de: ' - bis {maxBonusPercentage}% Bonus',
    en: ' - up to {maxBonusPercentage}% more',
  },
});

/** Shows how long the bonus for bought Murvel still lasts. Pressing it opens the shop. */
export function HappyHourBanner({ happyHour }: { happyHour: HappyHour }) {
  // A colour that cannot be converted falls back to the accent colour. The content class is
  // derived from the result, so that it fits the colour really used.
  const color = colorToRgba(happyHour.color) ?? 'accent';
  const contentClass = useContentClass(color);
  const openApp = useOpenApp();
  // With 65,000 ms left this gives 00:01:05, as no format is passed.
  const [remaining, isOver] = useCountdown(Number.parseInt(happyHour.endTimestamp, 10));
  // This has to stay below the hooks, because React needs the same hooks in every render. The
  // comparison is strict, so 00:00:00 can still be seen at the very end.
  if (isOver) return null;

  return (
    <Flex
      className={contentClass}
      width="full"
      height={26}
      flexShrink={0}
      zIndex={1}
      placeItems="center"
      gap="small"
      bg={color}
      {...getPressableProps({ pointerCallback: () => openApp('/buymurvel') })}
    >
      <img src={happyHourPicture} alt="" width={26} height={26} />
      <Text type="tiny" numberOfLines={1}>
        <strong>HAPPY HOUR</strong>
        <FormattedMessage id={happyHourTexts.endsIn} />
        <strong style={{ fontVariantNumeric: 'tabular-nums' }}>
          {remaining}
          <FormattedMessage id={happyHourTexts.bonus} values={{ maxBonusPercentage: happyHour.maxBonusPercentage }} />
        </strong>
      </Text>
    </Flex>
  );
}
