import { createElement } from 'react';
import { createLateComponent } from '#core/modules/late-component.tsx';
import type { OverlayService } from '#shell/overlays/overlay-service.ts';
import { type ProfilePictureUploadResult, type UploadOwner, uploadProfilePicture } from './profile-picture-upload.ts';
import type { ProfilePictureUploadCallbacks } from './profile-picture-upload-tracking.ts';

const UploadProgressModal = createLateComponent(
  async () => (await import('./upload-progress-modal.tsx')).UploadProgressModal,
);

/** Shows that a picture is being uploaded, until the returned handle is closed. */
export const showUploadProgress = (overlays: OverlayService) =>
  overlays.showOverlay({ view: createElement(UploadProgressModal), keepOnLocationChange: true });

/** Uploads a profile picture and covers the page until that is done. */
export async function uploadProfilePictureWithProgressModal(
  picture: File,
  owner: UploadOwner,
  overlays: OverlayService,
  callbacks: ProfilePictureUploadCallbacks,
): Promise<ProfilePictureUploadResult> {
  callbacks.onProgressModalShown?.();
  const progress = showUploadProgress(overlays);
  callbacks.onUploadTaskStarted?.();
  const result = await uploadProfilePicture(picture, owner);
  callbacks.onUploadTaskEnded?.();
  if (result === 'SUCCESS') callbacks.onUploadSuccess?.();
  else callbacks.onUploadError?.();
  progress.dispose();
  return result;
}
