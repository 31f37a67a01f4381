import { pictureUploadForm, readUploadAddress } from '#shared/photo-server.ts';
import { postUpload } from '#shared/post-upload.ts';
import { selectServerSet } from './server-sets.ts';

/** The new member's first login waits for the upload. */
const ADDRESS_TIME_LIMIT_MS = 10_000;

/** Asks the photo server for the address to which a new member's picture can be uploaded. */
async function requestOtpUploadUrl(query: { n: string; pwd: string }) {
  const search = `n=${encodeURIComponent(query.n)}&pwd=${encodeURIComponent(query.pwd)}`;
  const response = await fetch(`${selectServerSet().PhotoServer}/photos-loginotpuploadprofile.pl?${search}`, {
    signal: AbortSignal.timeout(ADDRESS_TIME_LIMIT_MS),
  });
  return readUploadAddress(response.ok, await response.text());
}

/** Uploads the profile picture of a newly registered member, using the one-time password of the registration. */
export async function uploadProfilePhoto(file: File, owner: { nick: string; otp: string }): Promise<boolean> {
  try {
    const answer = await requestOtpUploadUrl({ n: owner.nick, pwd: owner.otp });
    if ('refusal' in answer) throw new Error(`Upload refused: ${answer.refusal}`);
    const { ok } = await postUpload(answer.address, pictureUploadForm(file));
    if (!ok) throw new Error('Upload failed');
    return true;
  } catch (error) {
    console.error(error);
    return false;
  }
}
