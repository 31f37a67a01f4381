import { EventEmitter } from '#core/foundation/event-emitter.ts';
import type { ProfileNavigationService } from '../../profile-navigation-service.ts';
import { $ProfileNavigationService } from '../../service-ids.ts';

export interface ProfilePictureUploadOptions {
  readonly onUploadClick?: () => void;
  readonly onSuccess?: () => void;
}

/** Lets the member choose a new profile picture, from anywhere in the client. */
export class ProfilePictureUploadService {
  static readonly inject = [$ProfileNavigationService] as const;

  private readonly uploaded = new EventEmitter();
  readonly onProfilePictureUploaded = this.uploaded.asEvent();

  constructor(private readonly navigation: ProfileNavigationService) {}

  selectAndUploadProfilePicture(_options: ProfilePictureUploadOptions = {}): void {
    this.navigation.showEditProfile();
  }
}
