import { action, computed, observableRef } from 'mobx';
import { props } from '#core/container/dependencies.ts';
import { Disposable } from '#core/foundation/disposable.ts';
import { pickPhotos, requestPhotoPermission } from '#core/native/photo-picker.ts';
import type { OverlayHandle } from '#shell/overlays/overlay-handle.tsx';
import { $ThisVisibleOverlay } from '#shell/service-ids.ts';
import type { ProfilePictureUploadCallbacks } from './profile-picture-upload-tracking.ts';

export interface ProfilePictureModalProps extends ProfilePictureUploadCallbacks {
  readonly headline: string;
  readonly primaryButtonText: string;
  readonly secondaryButtonText: string;
  /** The address of the member's current picture. */
  readonly initialProfilePicUrl?: string;
  readonly immediatelyOpenFileDialog?: boolean;
  /** Whether the last upload has failed. */
  readonly uploadError?: boolean;
  readonly onFinished: (picture?: File) => void;
}

export class ProfilePictureModalModel {
  static readonly inject = [props, $ThisVisibleOverlay] as const;

  readonly dispose = Disposable.fn();

  @observableRef accessor selectedFile: File | undefined;
  @observableRef private accessor selectedUrl: string | undefined;

  constructor(
    private readonly props: ProfilePictureModalProps,
    private readonly overlay: OverlayHandle,
  ) {
    this.dispose.track(() => this.setSelected(undefined));
  }

  componentDidMount(): void {
    if (this.props.immediatelyOpenFileDialog) this.selectNewPicture();
  }

  @computed get picture(): string | undefined {
    return this.selectedUrl ?? this.props.initialProfilePicUrl;
  }

  async selectNewPicture(): Promise<void> {
    const permission = await requestPhotoPermission();
    if (permission === 'never') this.cancel();
    if (permission !== 'yes') return;
    this.props.onGalleryOpened?.();
    const [file] = await pickPhotos();
    if (!file || this.dispose.disposed) return;
    this.props.onImageSelected?.();
    this.setSelected(file);
  }

  changePicture(): void {
    if (this.showsExisting) this.props.onExistingProfileImageChange?.();
    else this.props.onPreviewChange?.();
    this.selectNewPicture();
  }

  pressPicture(): void {
    if (this.showsExisting) this.props.onExistingProfileImageClicked?.();
    else this.props.onPreviewImageClicked?.();
  }

  finish(): void {
    const { selectedFile } = this;
    this.props.onContinue?.();
    this.props.onFinished(selectedFile);
    this.overlay.dispose();
  }

  cancel(): void {
    if (this.showsExisting) this.props.onExistingProfileImageClose?.();
    else this.props.onAbort?.();
    this.props.onFinished();
    this.overlay.dispose();
  }

  private get showsExisting(): boolean {
    return Boolean(this.props.initialProfilePicUrl) && !this.selectedFile;
  }

  @action('Update picture') private setSelected(file: File | undefined): void {
    if (this.selectedUrl) URL.revokeObjectURL(this.selectedUrl);
    this.selectedFile = file;
    this.selectedUrl = file && URL.createObjectURL(file);
  }
}
