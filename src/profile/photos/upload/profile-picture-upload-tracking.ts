import { AnalyticsCategory } from '#core/analytics/analytics-category.ts';
import { createAnalyticsEvent } from '#core/analytics/create-analytics-event.ts';
import { createPerformanceTrace } from '#core/analytics/create-performance-trace.ts';

/** Called at the steps of changing a profile picture, for analytics. */
export interface ProfilePictureUploadCallbacks {
  readonly clickUpload?: () => void;
  readonly onPreviewOpened?: () => void;
  readonly onGalleryOpened?: () => void;
  readonly onImageSelected?: () => void;
  readonly onPreviewChange?: () => void;
  readonly onPreviewImageClicked?: () => void;
  readonly onExistingProfileImageChange?: () => void;
  readonly onExistingProfileImageClicked?: () => void;
  readonly onExistingProfileImageClose?: () => void;
  readonly onContinue?: () => void;
  readonly onAbort?: () => void;
  readonly onProgressModalShown?: () => void;
  readonly onUploadTaskStarted?: () => void;
  readonly onUploadTaskEnded?: () => void;
  readonly onUploadSuccess?: () => void;
  readonly onUploadError?: () => void;
}

const uploadEvent = createAnalyticsEvent(AnalyticsCategory.ProfileOwnProfileview, 'OwnProfileView_UploadProfileImage');
const uploadTrace = createPerformanceTrace('Profile', 'ProfileImageUpload');

export const profilePictureUploadTracking: ProfilePictureUploadCallbacks = {
  onGalleryOpened: () => uploadEvent.track('UploadProfileImage_ImageGalleryOpened'),
  onImageSelected: () => uploadEvent.track('UploadProfileImage_ImageSelected'),
  onUploadError: () => uploadEvent.track('UploadProfileImage_Error'),
  onUploadSuccess: () => uploadEvent.track('UploadProfileImage_ImageChanged'),
  onUploadTaskStarted: () => void uploadTrace.start(),
  onUploadTaskEnded: () => void uploadTrace.stop(),
};
