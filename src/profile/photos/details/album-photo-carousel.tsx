/*
 * Shows the listed photos as slides of a carousel and reports the index the member pages to. The
 * carousel gets its index just when it mounts, while the parent holds the selected one, so the two
 * have to be kept in step. A small record of key, count and index does this: paging updates the
 * record, and any other difference changes the key and mounts a new carousel. The description
 * editor goes to the selected slide alone, and paging is disabled while it is in use.
 */
import { useRef } from 'react';
import { namedObserver } from '#core/container/named-observer.ts';
import { useAriaLabel } from '#ui/controls/aria-label.ts';
import { IconChevronLeft, IconChevronRight } from '#ui/icons/icons.ts';
import { Carousel } from '#ui/media/carousel/carousel.tsx';
import { CircularIconButton } from '../../view/circular-icon-button.tsx';
import { AlbumPhotoSlide } from './album-photo-slide.tsx';
import type { DescriptionEditor } from './description-editor.ts';
import type { ListedPhoto } from './list-photos.ts';

interface AlbumPhotoCarouselProps {
  photos: readonly ListedPhoto[];
  selectedIndex: number;
  onSelect: (index: number) => void;
  editor: DescriptionEditor;
  onLeaveEditing: () => void;
  keyboardNavigation: boolean;
  hideDescriptions: boolean;
}

/** Pages through the photos. Disabled while a description is edited. */
export const AlbumPhotoCarousel = namedObserver<AlbumPhotoCarouselProps>('AlbumPhotoCarousel', props => {
  const { photos, selectedIndex, onSelect, editor, onLeaveEditing, keyboardNavigation, hideDescriptions } = props;
  const start = useStart(photos.length, selectedIndex);
  const [backLabel, nextLabel] = [useAriaLabel('back'), useAriaLabel('next')];
  return (
    <Carousel
      key={start.key}
      initialIndex={selectedIndex}
      onChange={index => {
        // Has to be noted before onSelect makes the parent render. When the member pages from 2 to
        // 3, the record already says 3 as selectedIndex becomes 3, so the key stays and the
        // carousel isn't restarted in the middle of its movement.
        start.index = index;
        onSelect(index);
      }}
      disabled={editor.isEditing}
      keyboardNavigation={keyboardNavigation}
      prevAdornment={goBack => <CircularIconButton InnerIcon={IconChevronLeft} label={backLabel} onPress={goBack} />}
      nextAdornment={goOn => <CircularIconButton InnerIcon={IconChevronRight} label={nextLabel} onPress={goOn} />}
    >
      {photos.map((listed, index) => (
        <AlbumPhotoSlide
          // biome-ignore lint/suspicious/noArrayIndexKey: a photo can be listed twice
          key={index}
          listed={listed}
          editor={editor.isEditing && index === selectedIndex ? editor : undefined}
          onLeaveEditing={onLeaveEditing}
          hideDescription={hideDescriptions}
        />
      ))}
    </Carousel>
  );
});

/** Restarts the carousel when a photo was deleted or another one was opened from outside. */
function useStart(count: number, selectedIndex: number) {
  const start = useRef({ key: 0, count, index: selectedIndex });
  const { current } = start;
  // With 5 photos and the last one selected, a deletion changes the count from 5 to 4, so the key
  // goes up by one and the new carousel starts at the current selectedIndex. The ref is replaced
  // during the render, so the new key applies at once, without a second render.
  if (current.count !== count || current.index !== selectedIndex) {
    start.current = { key: current.key + 1, count, index: selectedIndex };
  }
  return start.current;
}
