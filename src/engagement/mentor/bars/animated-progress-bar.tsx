import type { ComponentType } from 'react';
import type { IconProps } from '#ui/icons/create-icon.tsx';
import { Box, Flex, FlexCol } from '#ui/layout/box.tsx';
import { Image } from '#ui/media/image.tsx';
import fullBadge from '#ui/pictures/mentor/full-badge.svg';
import { Text } from '#ui/text/text.tsx';
import './bars.css';
import { filledShare, type ShownProgress } from './progress-steps.ts';
import { useAnimatedProgress } from './use-animated-progress.ts';

interface AnimatedProgressBarProps {
  value: number;
  /** Here the bar is full. */
  maxValue: number;
  /** Here it is empty. */
  prevMaxValue?: number;
  /** Also once after the first drawing. */
  onProgressChangeAnimated?: () => void;
  colorType?: 'blue';
  /** Thin, and without numbers. */
  minified?: boolean;
  numericValueDisplay?: 'on-top';
  numericValueSuffixText?: string;
  numericValueIcon?: ComponentType<IconProps>;
}

/** Shows how near a reward is, and each step towards it. */
export function AnimatedProgressBar(props: AnimatedProgressBarProps) {
  const { value, maxValue, prevMaxValue = 0, onProgressChangeAnimated, minified = false } = props;
  const shown = useAnimatedProgress({ value, maxValue, prevMaxValue }, onProgressChangeAnimated);
  const share = filledShare(shown);
  const color = props.colorType === 'blue' ? 'blue-400' : 'orange-400';
  return (
    <FlexCol
      position="relative"
      flex={1}
      minWidth={0}
      ariaRole="progressbar"
      ariaValueNow={value}
      ariaValueMin={prevMaxValue}
      ariaValueMax={maxValue}
    >
      <div className={minified ? 'Mur-ProgressTrack minified' : 'Mur-ProgressTrack'}>
        <Box
          className={share === 0 ? 'Mur-ProgressFill empty' : 'Mur-ProgressFill'}
          bg={color}
          style={{ transform: `translateX(${(share - 1) * 100}%)` }}
        />
      </div>
      {!minified && <ProgressValueLabel {...props} shown={shown} color={color} isOnFill={share > 0.5} />}
      {shown.difference > 0 && (
        <Flex position="absolute" insetX={0} top={-18} justifyContent="center">
          <Text bold color={color} style={{ transform: 'rotate(-20deg)' }}>
            +{shown.difference}
          </Text>
        </Flex>
      )}
      {shown.value === shown.maxValue && (
        <Box position="absolute" right={0} top={minified ? -14 : -4}>
          <Image src={fullBadge} size={20} />
        </Box>
      )}
    </FlexCol>
  );
}

interface ProgressValueLabelProps extends AnimatedProgressBarProps {
  shown: ShownProgress;
  color: string;
  isOnFill: boolean;
}

function ProgressValueLabel(props: ProgressValueLabelProps) {
  const { shown, color, isOnFill, numericValueDisplay, numericValueSuffixText, numericValueIcon: Icon } = props;
  const numbers = `${shown.value}/${shown.maxValue}`;
  const text = numericValueSuffixText ? `${numbers} ${numericValueSuffixText}` : numbers;
  const icon = Icon && <Icon size="base" />;
  if (numericValueDisplay !== 'on-top') {
    return (
      <Flex mt="tiny" gap="tiny" placeItems="center">
        <Text color={color}>{text}</Text>
        {icon}
      </Flex>
    );
  }
  return (
    <Flex position="absolute" insetX={0} top={0} height={16} gap="tiny" placeItems="center">
      <Text
        type="tiny"
        color={isOnFill ? 'white-solid-white' : 'black-transparent-660'}
        numberOfLines={1}
        style={isOnFill ? { textShadow: '0 0 3px rgb(0 0 0 / 66%)' } : undefined} // its end may lie beside the fill
      >
        {text}
      </Text>
      {icon}
    </Flex>
  );
}
