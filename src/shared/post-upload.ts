/** In ms. The second limit applies to uploads without progress events. */
const LONGEST_STANDSTILL = 30_000;
const LONGEST_UNWATCHED_UPLOAD = 300_000;

interface UploadAnswer {
  /** True if the HTTP status indicates success. */
  readonly ok: boolean;
  readonly text: string;
}

/** Thrown after 30 s without progress. The upload may have arrived nevertheless, so it shouldn't be repeated at once. */
export class UploadStandstillError extends Error {}

/**
 * Posts a form with files. There is no time limit as long as the upload proceeds. Rejects after 30 s without progress,
 * and if the connection breaks.
 */
export async function postUpload(address: string, form: FormData): Promise<UploadAnswer> {
  const { answer, hasBegun } = send(address, form, true);
  return answer.catch(error => {
    // Progress events on another origin require the server's permission, which not every server gives.
    if (hasBegun()) throw error;
    return send(address, form, false).answer;
  });
}

function send(address: string, form: FormData, isWatched: boolean) {
  const request = new XMLHttpRequest();
  let hasBegun = false;
  const answer = new Promise<UploadAnswer>((resolve, reject) => {
    let standstill: ReturnType<typeof setTimeout>;
    const waitFor = (time: number) => {
      clearTimeout(standstill);
      standstill = setTimeout(() => {
        hasBegun = true;
        request.abort();
      }, time);
    };
    const noteProgress = () => {
      hasBegun = true;
      waitFor(LONGEST_STANDSTILL);
    };
    if (isWatched) request.upload.onprogress = noteProgress;
    request.onprogress = noteProgress;
    request.onload = () => resolve({ ok: request.status >= 200 && request.status < 300, text: request.responseText });
    request.onerror = () => reject(new Error('The upload has failed'));
    request.onabort = () => reject(new UploadStandstillError('The upload has come to a standstill'));
    request.onloadend = () => clearTimeout(standstill);
    request.open('POST', address);
    request.send(form);
    waitFor(isWatched ? LONGEST_STANDSTILL : LONGEST_UNWATCHED_UPLOAD);
  });
  return { answer, hasBegun: () => hasBegun };
}
