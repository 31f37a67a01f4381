import { Box, Flex } from '#ui/layout/box.tsx';
import { Spacer } from '#ui/layout/spacer.tsx';
import { RoundIconButton, VoteButtonSize } from './round-icon-button.tsx';

interface VoteBarProps {
  /** Called when a pointer is pressed down on a button. */
  onPointerDown: () => void;
  onLike: () => void;
  onDislike: () => void;
  onUndo: () => void;
  isUndoPossible: boolean;
}

export function VoteBar({ onPointerDown, onLike, onDislike, onUndo, isUndoPossible }: VoteBarProps) {
  return (
    <Flex py="base" placeItems="center" flexShrink={0} onPointerDown={onPointerDown}>
      {isUndoPossible && (
        <>
          <RoundIconButton kind="undo_vote" size={VoteButtonSize.small} onPress={onUndo} />
          <Spacer size="large" />
        </>
      )}
      <RoundIconButton kind="dislike" onPress={onDislike} />
      <Spacer size="minor" />
      <RoundIconButton kind="like" onPress={onLike} />
      {/* As wide as the undo button and its gap, so that the two vote buttons stay centred. */}
      {isUndoPossible && <Box width={66} flexShrink={0} />}
    </Flex>
  );
}
