import type { ClientSnapState } from '../../snaps/client-snap-state.ts';

/** The time for which a snap can be viewed, in seconds. Undefined for lasting pictures. */
export type SnapDuration = 3 | 10 | 60 | undefined;

/** A picture that the member has chosen but not sent yet. */
export interface UploadSource {
  readonly type: 'upload';
  readonly imageUrl: string;
  sendImage(duration: SnapDuration): void;
  onClose(): void;
}

/** The content of the lightbox. */
export type LightboxSource =
  | { readonly type: 'image'; readonly imageUrl: string }
  | { readonly type: 'snap'; readonly snap: ClientSnapState }
  | UploadSource;

/** Opens the lightbox, or closes it if there is no source. */
export type SetLightboxSource = (source?: LightboxSource) => void;
