import type { CSSProperties, ReactNode } from 'react';
import { useService } from '#core/container/container-context.ts';
import { defineTexts } from '#core/i18n/define-texts.ts';
import type { MessageDescriptor } from '#core/i18n/message-descriptor.ts';
import { $I18n } from '#core/service-ids.ts';
import { IconHeart, IconUndo } from '#ui/icons/icons.ts';
import { Flex } from '#ui/layout/box.tsx';
import { getPressableProps } from '#ui/layout/press.ts';
import { Image } from '#ui/media/image.tsx';
import { useTheme } from '#ui/theme/theme-scope.tsx';
import type { Theme } from '#ui/theme/themes.ts';
import dislikePicture from '../pictures/dislike.svg';
import './cards.css';

/** The diameter inside the ring, in px. */
export const VoteButtonSize = { normal: 48, small: 32, large: 120 } as const;

type VoteButtonKind = 'like' | 'dislike' | 'undo_vote';

const texts = defineTexts({
  like: { id: 'picora.vote.like', de: 'Gefällt mir', en: 'Like' },
  dislike: { id: 'picora.vote.dislike', de: 'Gefällt mir nicht', en: 'Dislike' },
  undo: { id: 'picora.vote.undo', de: 'Letzte Stimme zurücknehmen', en: 'Take back the last vote' },
});

interface VoteButtonLooks {
  readonly label: MessageDescriptor;
  readonly symbol: ReactNode;
  /** The colour of the ring while the pointer is over the button. */
  readonly getColor: (colors: Theme['colors']) => string;
}

const looks: Readonly<Record<VoteButtonKind, VoteButtonLooks>> = {
  like: {
    label: texts.like,
    symbol: <IconHeart size="large" type="success" />,
    getColor: ({ picora }) => picora.likeBorder,
  },
  dislike: {
    label: texts.dislike,
    symbol: <Image src={dislikePicture} size={24} />,
    getColor: ({ picora }) => picora.dislikeBorder,
  },
  undo_vote: {
    label: texts.undo,
    symbol: <IconUndo />,
    getColor: ({ basic }) => basic.inputFieldBorderHover,
  },
};

interface RoundIconButtonProps {
  kind: VoteButtonKind;
  /** Without it, the button only indicates a vote and can't be pressed. */
  onPress?: () => void;
  size?: number;
  /** Shows the button's colour also without a pointer over it. */
  active?: boolean;
}

export function RoundIconButton({ kind, onPress, size = VoteButtonSize.normal, active }: RoundIconButtonProps) {
  const i18n = useService($I18n);
  const { colors } = useTheme();
  const { label, symbol, getColor } = looks[kind];
  const ring = size === VoteButtonSize.normal ? 6 : 5;
  return (
    <Flex
      className={active ? 'PicoraVoteButton active' : 'PicoraVoteButton'}
      style={{ '--ring': `${ring}px`, '--ring-color': getColor(colors) } as CSSProperties}
      size={size + 2 * ring}
      {...getPressableProps({ pointerCallback: onPress })}
      ariaLabel={onPress && i18n.format(label)}
    >
      <Flex size="full" placeItems="center" bg="contentLightBg" shadow="Shadow4" borderRadius="circle">
        {symbol}
      </Flex>
    </Flex>
  );
}
