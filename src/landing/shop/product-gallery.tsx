import { useState } from 'preact/hooks';
import { fillPlaceholder } from '../common/fill-placeholder.ts';
import { Modal } from '../common/modal.tsx';
import type { ProductPicture, ShopData } from './shop-data.ts';

/** The product from all sides. A press on the large picture shows it larger still. */
export function ProductGallery({ data, images }: { data: ShopData; images: ProductPicture[] }) {
  const [selectedIndex, setSelectedIndex] = useState(0);
  const [isZoomed, setZoomed] = useState(false);
  const selected = images[selectedIndex];
  const label = (text: string, { title = '' }: ProductPicture) => fillPlaceholder(text, 'imageTitle', title);
  if (!selected) return null;

  return (
    <div class="product-gallery">
      <button type="button" aria-label={label(data.zoomImageLabel, selected)} onClick={() => setZoomed(true)}>
        <img src={selected.filename} width="280" height="280" alt="" />
      </button>
      <div class="product-thumbnails">
        {images.map((image, index) => (
          <button
            // biome-ignore lint/suspicious/noArrayIndexKey: a picture's place is what it is known by.
            key={index}
            type="button"
            aria-label={label(data.switchImageLabel, image)}
            onClick={() => setSelectedIndex(index)}
          >
            <img src={image.filename} width="60" height="60" alt="" />
          </button>
        ))}
      </div>
      {isZoomed && (
        <Modal onClose={() => setZoomed(false)}>
          {/* Holds the focus, so that Escape is heard; a press on it closes like one beside it. */}
          <button type="button" class="product-zoom" aria-label={selected.title}>
            <img src={selected.filename} width="500" height="500" alt="" />
          </button>
        </Modal>
      )}
    </div>
  );
}
