import { postForm } from '../common/post-form.ts';
import { selectServerSet } from '../common/server-sets.ts';

interface PasswordResetAnswer {
  success?: boolean;
  /** The message for the member when the service refuses. */
  errorMsg?: string;
}

/** Has an e-mail with a link to a new password sent to the member. */
export function requestPasswordReset(fields: { nickname: string }): Promise<PasswordResetAnswer> {
  return postForm('/api/resetpassword/start', fields, selectServerSet().PasswordServer);
}

/** Sets the new password; the token is the one in the e-mail's link. */
export function setNewPassword(fields: { token: string; password: string }): Promise<PasswordResetAnswer> {
  return postForm('/api/resetpassword/setnew', fields, selectServerSet().PasswordServer);
}
