import { Box, Flex } from '#ui/layout/box.tsx';
import { TranslateX } from '#ui/transitions/transitions.tsx';
import { disabledOpacity, getSwitchProps, type SwitchLikeProps } from './switch-props.ts';
import './choice.css';

interface ToggleSwitchProps extends SwitchLikeProps {
  ariaLabel?: string;
  ariaLabelledBy?: string;
  ariaDescribedBy?: string;
  testId?: string;
}

export function ToggleSwitch({ testId, ariaLabel, ariaLabelledBy, ariaDescribedBy, ...props }: ToggleSwitchProps) {
  return (
    <Flex
      {...getSwitchProps(props)}
      className="Mur-ToggleSwitch"
      data-test-id={testId}
      ariaLabel={ariaLabel}
      ariaLabelledBy={ariaLabelledBy}
      ariaDescribedBy={ariaDescribedBy}
      onFocus={props.onFocus}
      opacity={disabledOpacity(props)}
      position="relative"
      flexShrink={0}
      mx="tiny" // the knob reaches over the track
      width={36}
      height={16}
      borderRadius={10}
      bg={props.value ? 'accent' : 'switchSlideBgDefault'}
      placeItems="center"
      animated
    >
      <TranslateX translated={props.value} from={-10} to={10}>
        <Box size={24} flexShrink={0} borderRadius="circle" bg="switchHandleDefault" shadow="Shadow1" />
      </TranslateX>
    </Flex>
  );
}
