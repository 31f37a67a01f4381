/*
 * Renders one onboarding page: a picture with optional confetti, background and smile, followed by
 * the texts. A press anywhere on the page is reduced to its left or right half and passed to
 * onPress, which decides what happens. The page keeps no state of its own.
 */
import type { MouseEvent } from 'react';
import { FormattedMessage } from '#core/i18n/formatted-message.tsx';
import { Spacer } from '#ui/layout/spacer.tsx';
import confettiPicture from '#ui/pictures/confetti.svg';
import { Text } from '#ui/text/text.tsx';
import type { InfoItem } from './info-item.ts';

interface OnboardingItemProps {
  item: InfoItem;
  /** Called with the half of the page that was pressed. */
  onPress: (side: 'left' | 'right') => void;
}

export function OnboardingItem({ item, onPress }: OnboardingItemProps) {
  const { image, smile, bgImage, highlightText } = item;
  // currentTarget is the whole page, whichever child was pressed. The box of target would put the
  // middle in the wrong place.
  const press = ({ clientX, currentTarget }: MouseEvent) => {
    const { left, width } = currentTarget.getBoundingClientRect();
    // Both positions are relative to the viewport, so the difference is the distance from the
    // page's left edge. On a page 400 px wide that starts at 100, a press at 300 gives 200 and
    // still counts as left, 301 as right.
    onPress(clientX - left <= width / 2 ? 'left' : 'right');
  };
  // The pictures have an empty alt text, so screen readers skip them and read only the words.
  return (
    // biome-ignore lint/a11y/noStaticElementInteractions: the button below does the same by keyboard
    // biome-ignore lint/a11y/useKeyWithClickEvents: the button below does the same by keyboard
    <div className="OnboardingItem" onClick={press}>
      <div className={`picture ${image.position ?? 'centre'}`}>
        {item.showConfetti && <img className="confetti" src={confettiPicture} alt="" width={387} height={102} />}
        {bgImage && (
          <img
            className="behind"
            src={bgImage.source}
            alt=""
            style={{ width: bgImage.width, height: bgImage.height }}
          />
        )}
        <div className="framed">
          <img src={image.source} alt="" width={image.width} height={image.height} />
          {smile && <img className="smile" src={smile.source} alt="" width={smile.width} height={smile.height} />}
        </div>
      </div>
      <div className="words">
        {highlightText && (
          <Text type="body2" state="highlighted" bold>
            <FormattedMessage id={highlightText} />
          </Text>
        )}
        <Spacer size={highlightText ? 'small' : 'large'} />
        <Text type="headline" bold>
          <FormattedMessage id={item.headlineText} />
        </Text>
        <Spacer size="large" />
        <Text type="body1" className="description">
          <FormattedMessage id={item.descriptionText} />
        </Text>
      </div>
    </div>
  );
}
