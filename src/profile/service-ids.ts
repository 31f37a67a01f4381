/*
 * Declares the ids by which the profile module's views and services are looked up. Classes and
 * parameter types are imported as types only, so using an id doesn't load the code behind it. The
 * service ids are collected in profileServices, and registerServices in services.ts binds each of
 * them to its class.
 */
import { defineServiceId } from '#core/container/service-id.ts';
import { ViewId } from '#core/modules/view-id.ts';
import type { UnsavedProfileService } from './edit/unsaved-profile-service.ts';
import type { AlbumDetailsViewState } from './photos/album-details-view-state.ts';
import type { AlbumPhotoUploadService } from './photos/upload/album-photo-upload-service.ts';
import type { LoggedOutProfileService } from './photos/upload/logged-out-profile-service.ts';
import type { ProfilePictureUploadService } from './photos/upload/profile-picture-upload-service.ts';
import type { ProfileNavigationService } from './profile-navigation-service.ts';
import type { ProfileService } from './profile-service.ts';
import type { ProfileViewParams } from './profile-view-params.ts';
import type { AlbumPicturesService } from './quick-card/album-pictures-service.ts';

/**
 * The type argument ties the id to the parameters of the view, so the two view ids aren't
 * interchangeable for the type checker.
 */
export const profileViewId = new ViewId<ProfileViewParams>('profile', ['profileViewId']);
export const albumDetailsViewId = new ViewId<AlbumDetailsViewState>('albumDetails', ['albumDetailsViewId']);

/** Provides the profile's screens. */
export const $ProfileService = defineServiceId<ProfileService>('$ProfileService');
/** Every profile must be opened by this service. */
export const $ProfileNavigationService = defineServiceId<ProfileNavigationService>('$ProfileNavigationService');

/**
 * Bound as a singleton of the logged-in scope, like the album services below.
 */
export const $ProfilePictureUploadService =
  defineServiceId<ProfilePictureUploadService>('$ProfilePictureUploadService');

export const $AlbumPicturesService = defineServiceId<AlbumPicturesService>('$AlbumPicturesService');
export const $AlbumPhotoUploadService = defineServiceId<AlbumPhotoUploadService>('$AlbumPhotoUploadService');
/**
 * The one id here that is bound in the global scope, so it doesn't depend on a logged-in member.
 */
export const $LoggedOutProfileService = defineServiceId<LoggedOutProfileService>('$LoggedOutProfileService');

/**
 * One instance is shared within a login, so its users see the same state.
 */
export const $UnsavedProfileService = defineServiceId<UnsavedProfileService>('$UnsavedProfileService');

/** The services that the module provides. */
export const profileServices = {
  $AlbumPhotoUploadService,
  $AlbumPicturesService,
  $LoggedOutProfileService,
  $ProfileNavigationService,
  $ProfilePictureUploadService,
  $ProfileService,
  $UnsavedProfileService,
};
