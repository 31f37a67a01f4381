import { bindServiceIds } from '#core/container/binding-scope.ts';
import type { Mv3Container } from '#core/container/mv3-container.ts';
import { ProfilePictureUploadService } from './photos/upload/profile-picture-upload-service.ts';
import { ProfileNavigationService } from './profile-navigation-service.ts';
import { ProfileService } from './profile-service.ts';
import { $ProfileNavigationService, $ProfilePictureUploadService, $ProfileService } from './service-ids.ts';

export function registerServices({ loggedInScope }: Mv3Container): void {
  bindServiceIds(
    { $ProfileNavigationService, $ProfilePictureUploadService, $ProfileService },
    {
      $ProfilePictureUploadService: loggedInScope.toSingleton(ProfilePictureUploadService),
      $ProfileNavigationService: loggedInScope.toSingleton(ProfileNavigationService),
      $ProfileService: loggedInScope.toSingletonAutostart(ProfileService),
    },
  );
}
