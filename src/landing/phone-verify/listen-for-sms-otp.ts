/** Lets the browser read the code from the text message, if it supports that. Returns a function that stops waiting. */
export function listenForSmsOtp(onCode: (code: string) => void): () => void {
  if (!('OTPCredential' in window)) return () => {};
  const waiting = new AbortController();
  const request = { otp: { transport: ['sms'] }, signal: waiting.signal };
  navigator.credentials
    .get(request)
    .then(credential => {
      if (credential && 'code' in credential) onCode(String(credential.code));
    })
    .catch(console.warn);
  return () => waiting.abort("Don't need OTP anymore");
}
