import { useState } from 'preact/hooks';
import { fillPlaceholder } from '../common/fill-placeholder.ts';
import { Modal } from '../common/modal.tsx';
import type { ProductPicture, ShopData } from './shop-data.ts';

/** Pictures of the product. Pressing the large picture enlarges it further. */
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
            // biome-ignore lint/suspicious/noArrayIndexKey: pictures are identified by their position.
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
          {/* Takes the focus, so that Escape works. Pressing it closes the modal, as does the backdrop. */}
          <button type="button" class="product-zoom" aria-label={selected.title}>
            <img src={selected.filename} width="500" height="500" alt="" />
          </button>
        </Modal>
      )}
    </div>
  );
}
