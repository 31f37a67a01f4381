import type { ClientSnapState } from '../../snaps/client-snap-state.ts';

/** How long a snap can be looked at, in seconds; nothing for a picture that stays. */
export type SnapDuration = 3 | 10 | 60 | undefined;

/** A picture that the member has chosen and hasn't sent yet. */
export interface UploadSource {
  readonly type: 'upload';
  readonly imageUrl: string;
  sendImage(duration: SnapDuration): void;
  onClose(): void;
}

/** What can lie large over a conversation. */
export type LightboxSource =
  | { readonly type: 'image'; readonly imageUrl: string }
  | { readonly type: 'snap'; readonly snap: ClientSnapState }
  | UploadSource;

/** Without a source the lightbox closes. */
export type SetLightboxSource = (source?: LightboxSource) => void;
