import { useEffect, useState } from 'react';
import { memberMemory } from '#core/storage/member-memory.ts';
import { getImageSize } from '#ui/media/get-image-size.ts';

/** The object URLs of pictures that have just been sent, by the ids of their messages. */
const sentPictures = memberMemory(new Map<string, string>());

/** Shows the member's own file in a new message until the service's copy of the picture has been loaded. */
export function keepSentPicture(messageId: string, image: string): void {
  sentPictures.set(messageId, image);
}

/** Revokes the object URL of a picture, unless a new message still needs it. */
export function releasePicture(image: string): void {
  if (![...sentPictures.values()].includes(image)) URL.revokeObjectURL(image);
}

/** Returns the address at which the picture of a message can be shown immediately. */
export function useLoadedPicture(messageId: string, url: string | undefined): string | undefined {
  const [sentPicture, setSentPicture] = useState(() => sentPictures.get(messageId));
  useEffect(() => {
    if (!sentPicture || !url) return;
    getImageSize(url).then(size => {
      if (!size) return;
      setSentPicture(undefined);
      sentPictures.delete(messageId);
      releasePicture(sentPicture);
    });
  }, [sentPicture, url, messageId]);
  return sentPicture ?? url;
}
