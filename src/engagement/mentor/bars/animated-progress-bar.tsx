import type { ComponentType } from 'react';
import type { IconProps } from '#ui/icons/create-icon.tsx';
import { Box, Flex, FlexCol } from '#ui/layout/box.tsx';
import { Image } from '#ui/media/image.tsx';
import fullBadge from '#ui/pictures/mentor/full-badge.svg';
import { Text } from '#ui/text/text.tsx';
import './bars.css';
import { filledShare } from './progress-steps.ts';
import { useAnimatedProgress } from './use-animated-progress.ts';

interface AnimatedProgressBarProps {
  value: number;
  /** The value at which the bar is full. */
  maxValue: number;
  /** The value at which the bar is empty; 0 by default. */
  prevMaxValue?: number;
  /** Called when the bar has reached a new value, and once after the first render. */
  onProgressChangeAnimated?: () => void;
  colorType?: 'blue';
  /** Draws a thin line without numbers. */
  minified?: boolean;
  /** Puts the numbers on the bar instead of below it. */
  numericValueDisplay?: 'on-top';
  numericValueSuffixText?: string;
  numericValueIcon?: ComponentType<IconProps>;
}

/** Shows the progress towards a reward, and animates each gain. */
export function AnimatedProgressBar(props: AnimatedProgressBarProps) {
  const { value, maxValue, prevMaxValue = 0, onProgressChangeAnimated, minified = false } = props;
  const { numericValueDisplay, numericValueSuffixText = '', numericValueIcon: Icon } = props;
  const shown = useAnimatedProgress({ value, maxValue, prevMaxValue }, onProgressChangeAnimated);
  const share = filledShare(shown);
  const color = props.colorType === 'blue' ? 'blue-400' : 'orange-400';

  const text = `${shown.value}/${shown.maxValue} ${numericValueSuffixText}`.trimEnd();
  const icon = Icon && <Icon size="base" />;
  const drawLabel = (textColor: string) =>
    numericValueDisplay === 'on-top' && (
      <Flex position="absolute" inset={0} gap="tiny" placeItems="center">
        <Text type="tiny" color={textColor} numberOfLines={1}>
          {text}
        </Text>
        {icon}
      </Flex>
    );
  const missing = `${(1 - share) * 100}%`;
  return (
    <FlexCol position="relative" flex={1} minWidth={0}>
      <div
        className={`Mur-ProgressTrack${minified ? ' minified' : ''}${share === 0 ? ' empty' : ''}`}
        role="progressbar"
        aria-label={text}
        aria-valuenow={value}
        aria-valuemin={prevMaxValue}
        aria-valuemax={maxValue}
      >
        {drawLabel('black-transparent-660')}
        <Box className="Mur-ProgressFill" bg={color} style={{ transform: `translateX(-${missing})` }}>
          {/* The same label again, at the same place. Only the part on top of the fill is white. */}
          <div aria-hidden style={{ transform: `translateX(${missing})` }}>
            {drawLabel(share > 0.5 ? 'white-solid-white' : 'black-transparent-660')}
          </div>
        </Box>
      </div>
      {!minified && !numericValueDisplay && (
        <Flex mt="tiny" gap="tiny" placeItems="center">
          <Text color={color}>{text}</Text>
          {icon}
        </Flex>
      )}
      {!minified && shown.difference > 0 && (
        <Flex position="absolute" insetX={0} top={-18} justifyContent="center">
          <Text bold color={color} style={{ transform: 'rotate(-20deg)' }}>
            +{shown.difference}
          </Text>
        </Flex>
      )}
      {!minified && shown.value === shown.maxValue && (
        <Box position="absolute" right={0} top={-4}>
          <Image src={fullBadge} size={20} />
        </Box>
      )}
    </FlexCol>
  );
}
