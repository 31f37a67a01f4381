/** In ms. */
const LONGEST_STANDSTILL = 30_000;

export interface UploadAnswer {
  /** Whether the status says success. */
  readonly ok: boolean;
  readonly text: string;
}

/**
 * Posts a form with files. It may take as long as it needs, but is given up after 30 s without progress. Rejects then,
 * and when the line breaks.
 *
 * A server of another origin has to allow the request beforehand (`OPTIONS`), since its progress is watched.
 */
export function postUpload(address: string, form: FormData): Promise<UploadAnswer> {
  return new Promise((resolve, reject) => {
    const request = new XMLHttpRequest();
    let standstill: ReturnType<typeof setTimeout>;
    const noteProgress = () => {
      clearTimeout(standstill);
      standstill = setTimeout(() => request.abort(), LONGEST_STANDSTILL);
    };
    request.upload.onprogress = noteProgress;
    request.onprogress = noteProgress;
    request.onload = () => resolve({ ok: request.status >= 200 && request.status < 300, text: request.responseText });
    request.onerror = () => reject(new Error('The upload has failed'));
    request.onabort = () => reject(new Error('The upload has come to a standstill'));
    request.onloadend = () => clearTimeout(standstill);
    request.open('POST', address);
    request.send(form);
    noteProgress();
  });
}
