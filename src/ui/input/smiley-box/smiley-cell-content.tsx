/*
 * Draws one cell of the smiley box. Without a smiley it is a placeholder that can't be pressed;
 * otherwise it shows the picture, or the smiley's text code if the picture can't be read. The
 * growth of the frame is calculated here from the picture's size and handed to the stylesheet in
 * two CSS variables.
 */
import { type CSSProperties, memo, useMemo } from 'react';
import type { SmileyFragment } from '#connection/operations/fragments/messenger.generated.ts';
import type { FormattedText } from '#core/formatted-text/formatted-text.ts';
import { isCoarsePointer } from '#core/native/pointer.ts';
import { FormattedTextView } from '#ui/formatted-text/formatted-text-view.tsx';
import { getPressableDomProps } from '#ui/layout/press.ts';
import { Text } from '#ui/text/text.tsx';
import { readSmileyPicture } from './read-smiley-picture.ts';
import './smiley-cell-content.css';
import { smileyCellSize } from './smiley-grid.ts';

export type SmileyHandler = (smiley: SmileyFragment) => void;

interface SmileyCellContentProps {
  /** Undefined while the smiley is loading. */
  smiley?: SmileyFragment;
  hasFailed?: boolean;
  onClick?: SmileyHandler;
}

/** One smiley of the box. Under the pointer it grows over its neighbours until the whole picture is visible. */
export const SmileyCellContent = memo(function SmileyCellContent(props: SmileyCellContentProps) {
  const { smiley, hasFailed = false, onClick } = props;
  // The picture is parsed again only for another smiley object. The hook has to stay above the
  // early return, since React expects the same hooks in each render.
  const picture = useMemo(() => smiley && readSmileyPicture(smiley.image), [smiley]);
  if (!smiley) {
    return (
      <div className="SmileyCell">
        <div className="SmileyCellFrame isEmpty">
          <Text>{hasFailed ? '!' : '...'}</Text>
        </div>
      </div>
    );
  }

  // A finger that touches a cell may be about to scroll, so touch screens wait for a whole press.
  // A mouse chooses the smiley as soon as the button goes down.
  const press = {
    ...getPressableDomProps({
      pointerCallback: () => onClick?.(smiley),
      pointerEventType: isCoarsePointer() ? 'onPress' : 'onPointerDown',
    }),
    'aria-label': smiley.textRepresentation,
  };
  return (
    <div className="SmileyCell" {...press} style={growthFor(picture)}>
      <div className="SmileyCellFrame">
        {picture ? (
          <div className="SmileyCellPicture">
            <FormattedTextView text={picture} disableLinks />
          </div>
        ) : (
          <Text type="tiny">{smiley.textRepresentation}</Text>
        )}
      </div>
    </div>
  );
});

const imageMargin = 12;

/** Returns how far the frame must extend beyond its cell to show the whole picture. */
function growthFor(picture: FormattedText | undefined): CSSProperties {
  const size = picture?.kind === 'Smiley' ? picture.data : undefined;
  // The result is a negative inset for each of two opposite sides. A length of 80 gives (52 - (80
  // + 12)) / 2 = -20px. Lengths up to 52, and unknown ones, give -6px, which is just the margin.
  const growth = (length = 0) => `${(smileyCellSize - (Math.max(length, smileyCellSize) + imageMargin)) / 2}px`;
  return { '--inset-x': growth(size?.containerWidth), '--inset-y': growth(size?.containerHeight) } as CSSProperties;
}
