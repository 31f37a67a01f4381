/*
 * Shows two buttons for a remembered member, one to log in and one to be forgotten. It holds no
 * state: both actions go to the callbacks, and the nickname is filled into both labels.
 */
import { Button } from '../common/button.tsx';
import { fillPlaceholder } from '../common/fill-placeholder.ts';
import type { LoginData } from './login-data.ts';

interface ConvenienceLoginPanelProps {
  data: LoginData;
  nickname: string;
  /**
   * Reaches only the login button; the one for forgetting gets no busy state.
   */
  isLoggingIn: boolean;
  onLogin: () => void;
  onForget: () => void;
}

/** Offers to log in the member who was last logged in on this device. */
export function ConvenienceLoginPanel(props: ConvenienceLoginPanelProps) {
  const { data, nickname, isLoggingIn, onLogin, onForget } = props;
  return (
    <div class="login-convenience">
      <Button htmlType="button" busy={isLoggingIn} onClick={onLogin}>
        {fillPlaceholder(data.ConvenienceLoginButtonLabel, 'nickname', nickname)}
      </Button>
      <Button type="secondary" htmlType="button" onClick={onForget}>
        {fillPlaceholder(data.ConvenienceCancelButtonLabel, 'nickname', nickname)}
      </Button>
    </div>
  );
}
