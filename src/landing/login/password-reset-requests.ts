import { postForm } from '../common/post-form.ts';
import { selectServerSet } from '../common/server-sets.ts';

interface PasswordResetAnswer {
  success?: boolean;
  /** The service's error message for the member. */
  errorMsg?: string;
}

/** Requests an e-mail with a link for setting a new password. */
export function requestPasswordReset(fields: { nickname: string }): Promise<PasswordResetAnswer> {
  return postForm('/api/resetpassword/start', fields, selectServerSet().PasswordServer);
}

/** Sets the new password. The token comes from the link in the e-mail. */
export function setNewPassword(fields: { token: string; password: string }): Promise<PasswordResetAnswer> {
  return postForm('/api/resetpassword/setnew', fields, selectServerSet().PasswordServer);
}
