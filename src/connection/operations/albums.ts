import { defineOperation } from '../client/graphql-operation.ts';
import {
  AlbumPhotoCommentsDocument,
  ChangeAlbumOrderDocument,
  CreateAlbumPhotoUploadUrlDocument,
  CreateNewAlbumDocument,
  DeleteAlbumPhotoCommentDocument,
  DeletePhotoAlbumDocument,
  DeletePhotoDocument,
  DeleteProfilePictureDocument,
  EditAlbumPhotoDescriptionDocument,
  EditAlbumTitleDocument,
  GetAlbumInfoForProfileDocument,
  GetCurrentUserProfilePictureCustomSizeUrlDocument,
  GetCurrentUserProfilePictureUrlsDocument,
  GetProfilePictureCustomSizeDocument,
  GetProfilePictureUrlsDocument,
  SendAlbumPhotoCommentDocument,
} from './albums.generated.ts';

export const getAlbumInfoForProfile = defineOperation(GetAlbumInfoForProfileDocument, ['user', 'user']);
export const editAlbumTitle = defineOperation(EditAlbumTitleDocument, ['user', 'changeAlbumTitle']);
export const createNewAlbum = defineOperation(CreateNewAlbumDocument, ['user', 'createAlbum']);
export const deletePhoto = defineOperation(DeletePhotoDocument, ['user', 'deleteAlbumPhoto']);
export const createAlbumPhotoUploadUrl = defineOperation(CreateAlbumPhotoUploadUrlDocument, [
  'user',
  'createAlbumPhotoUploadUrl',
]);
export const editAlbumPhotoDescription = defineOperation(EditAlbumPhotoDescriptionDocument, [
  'user',
  'changeAlbumPhotoDescription',
]);
export const deletePhotoAlbum = defineOperation(DeletePhotoAlbumDocument, ['user', 'deleteAlbum']);
export const changeAlbumOrder = defineOperation(ChangeAlbumOrderDocument, ['user', 'changeAlbumOrder']);
export const deleteProfilePicture = defineOperation(DeleteProfilePictureDocument, ['user', 'deleteProfileImage']);
export const getProfilePictureUrls = defineOperation(GetProfilePictureUrlsDocument, ['user', 'user']);
export const getCurrentUserProfilePictureUrls = defineOperation(GetCurrentUserProfilePictureUrlsDocument, [
  'user',
  'currentUser',
]);
export const getCurrentUserProfilePictureCustomSizeUrl = defineOperation(
  GetCurrentUserProfilePictureCustomSizeUrlDocument,
  ['user', 'currentUser'],
);
export const albumPhotoComments = defineOperation(AlbumPhotoCommentsDocument, ['user', 'albumPhotoComments']);
export const sendAlbumPhotoComment = defineOperation(SendAlbumPhotoCommentDocument, ['user', 'commentAlbumPhoto']);
export const deleteAlbumPhotoComment = defineOperation(DeleteAlbumPhotoCommentDocument, [
  'user',
  'deleteAlbumPhotoComment',
]);
export const getProfilePictureCustomSize = defineOperation(GetProfilePictureCustomSizeDocument, ['user', 'user']);
