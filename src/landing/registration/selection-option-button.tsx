import { useState } from 'preact/hooks';
import { Text } from '../common/text.tsx';
import type { SelectionOption } from './configuration.ts';
import { ignoreSecondClick } from './ignore-second-click.ts';
import './selection-option-button.css';

interface SelectionOptionButtonProps {
  option: SelectionOption;
  onSelect: () => void;
}

/** An option that answers the question with a single press. */
export function SelectionOptionButton({ option, onSelect }: SelectionOptionButtonProps) {
  const [isPointedAt, setPointedAt] = useState(false);
  const { label, image, motionImage } = option;
  const picture = (isPointedAt && motionImage.filename) || image.filename;
  return (
    <button
      type="button"
      class="selection-option"
      onPointerEnter={() => setPointedAt(true)}
      onPointerLeave={() => setPointedAt(false)}
      onClickCapture={ignoreSecondClick}
      onClick={onSelect}
    >
      {image.filename && (
        <span class="selection-picture">
          <img src={picture} alt="" />
        </span>
      )}
      <Text bold state={isPointedAt || !image.filename ? 'primary' : 'secondary'}>
        {label}
      </Text>
    </button>
  );
}
