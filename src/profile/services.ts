/*
 * Connects the profile module's service ids with the classes that implement them, and chooses the
 * scope and the start of each. It loads the real classes, which service-ids.ts avoids by importing
 * types only.
 */
import { bindServiceIds } from '#core/container/binding-scope.ts';
import type { Mv3Container } from '#core/container/mv3-container.ts';
import { UnsavedProfileService } from './edit/unsaved-profile-service.ts';
import { AlbumPhotoUploadService } from './photos/upload/album-photo-upload-service.ts';
import { LoggedOutProfileService } from './photos/upload/logged-out-profile-service.ts';
import { ProfilePictureUploadService } from './photos/upload/profile-picture-upload-service.ts';
import { ProfileNavigationService } from './profile-navigation-service.ts';
import { ProfileService } from './profile-service.ts';
import { AlbumPicturesService } from './quick-card/album-pictures-service.ts';
import { profileServices } from './service-ids.ts';

export function registerServices({ globalScope, loggedInScope }: Mv3Container): void {
  // The keys repeat those of profileServices, so a new service needs an entry in both.
  // LoggedOutProfileService and ProfileService are registered to start by themselves; the others
  // are plain singletons of the logged-in scope.
  bindServiceIds(profileServices, {
    $AlbumPhotoUploadService: loggedInScope.toSingleton(AlbumPhotoUploadService),
    $AlbumPicturesService: loggedInScope.toSingleton(AlbumPicturesService),
    $LoggedOutProfileService: globalScope.toSingletonAutostart(LoggedOutProfileService),
    $ProfileNavigationService: loggedInScope.toSingleton(ProfileNavigationService),
    $ProfilePictureUploadService: loggedInScope.toSingleton(ProfilePictureUploadService),
    $ProfileService: loggedInScope.toSingletonAutostart(ProfileService),
    $UnsavedProfileService: loggedInScope.toSingleton(UnsavedProfileService),
  });
}
