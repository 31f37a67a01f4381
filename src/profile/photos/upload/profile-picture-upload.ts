import { type PhotoServerRefusal, pictureUploadForm, readUploadAddress } from '#shared/photo-server.ts';
import { postUpload } from '#shared/post-upload.ts';

/** Timeout for requesting the upload address. The upload itself may take longer. */
const LONGEST_WAIT_MS = 30_000;

export type ProfilePictureUploadResult = 'SUCCESS' | PhotoServerRefusal;

/** The member whose picture is uploaded. Members who aren't logged in use a one-time password. */
export interface UploadOwner {
  readonly nick: string;
  /** The photo server of the member's endpoint. */
  readonly photoServer: string;
  readonly pass: { readonly sessionToken: string } | { readonly oneTimePassword: string };
}

/** Requests an upload address from the photo server and sends the picture there. Never throws. */
export async function uploadProfilePicture(picture: File, owner: UploadOwner): Promise<ProfilePictureUploadResult> {
  try {
    const answer = await requestProfilePictureUploadUrl(owner);
    if ('refusal' in answer) return answer.refusal;
    const { ok } = await postUpload(answer.address, pictureUploadForm(picture));
    return ok ? 'SUCCESS' : 'UNKNOWN_ERROR';
  } catch (error) {
    console.error('The picture could not be uploaded', error);
    return 'UNKNOWN_ERROR';
  }
}

/** Errors must never include the requested address, because it may contain a password. */
async function requestProfilePictureUploadUrl({ nick, photoServer, pass }: UploadOwner) {
  const isLoggedIn = 'sessionToken' in pass;
  const path = isLoggedIn ? '/photos-loginjwtuploadprofile.pl' : '/photos-loginotpuploadprofile.pl';
  const url = new URL(path, photoServer);
  const password = isLoggedIn ? '' : `&pwd=${encodeURIComponent(pass.oneTimePassword)}`;
  url.search = `n=${encodeURIComponent(nick)}${password}`;
  const headers = isLoggedIn ? { Authorization: `bearer ${encodeURIComponent(pass.sessionToken)}` } : undefined;
  const response = await fetch(url, { headers, signal: AbortSignal.timeout(LONGEST_WAIT_MS) });
  return readUploadAddress(response.ok, await response.text());
}
