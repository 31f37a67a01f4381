import type { CurrentEndpointStore } from '#connection/endpoints/current-endpoint-store.ts';
import { $CurrentEndpointStore } from '#connection/service-ids.ts';
import type { OverlayHandle } from '#shell/overlays/overlay-handle.tsx';
import type { OverlayService } from '#shell/overlays/overlay-service.ts';
import { $OverlayService } from '#shell/service-ids.ts';
import type { ProfilePicturePreviewOptions } from './profile-picture-modal.tsx';
import type { ProfilePictureUploadCallbacks } from './profile-picture-upload-tracking.ts';
import { showUploadProgress, uploadProfilePictureWithProgressModal } from './upload-with-progress.ts';

/** Uploads profile pictures of members who aren't logged in yet. */
export class LoggedOutProfileService {
  static readonly inject = [$OverlayService, $CurrentEndpointStore] as const;

  constructor(
    private readonly overlays: OverlayService,
    private readonly endpoints: CurrentEndpointStore,
  ) {}

  /** Resolves to true if the picture was accepted. The caller has to show errors. */
  async uploadProfilePictureWithProgressModalByOTP(
    picture: File,
    nick: string,
    oneTimePassword: string,
    callbacks: ProfilePictureUploadCallbacks = {},
  ): Promise<boolean> {
    const { photoServer } = this.endpoints.currentEndpoint.urls;
    const owner = { nick, photoServer, pass: { oneTimePassword } };
    return (await uploadProfilePictureWithProgressModal(picture, owner, this.overlays, callbacks)) === 'SUCCESS';
  }

  showProgressModal(): OverlayHandle {
    return showUploadProgress(this.overlays);
  }

  /** Returns the picture that the member has chosen and confirmed. Undefined if they cancel. */
  async selectProfilePictureWithPreviewModal(options: ProfilePicturePreviewOptions = {}): Promise<File | undefined> {
    options.onPreviewOpened?.();
    const { showProfilePictureModal } = await import('./profile-picture-modal.tsx');
    return showProfilePictureModal(this.overlays, options);
  }
}
