import { Button } from '../common/button.tsx';
import { fillPlaceholder } from '../common/fill-placeholder.ts';
import type { LoginData } from './login-data.ts';

interface ConvenienceLoginPanelProps {
  data: LoginData;
  nickname: string;
  onLogin: () => void;
  onForget: () => void;
}

/** Offers to go on as the member who was last here. */
export function ConvenienceLoginPanel({ data, nickname, onLogin, onForget }: ConvenienceLoginPanelProps) {
  return (
    <div class="login-convenience">
      <Button htmlType="button" onClick={onLogin}>
        {fillPlaceholder(data.ConvenienceLoginButtonLabel, 'nickname', nickname)}
      </Button>
      <Button type="secondary" htmlType="button" onClick={onForget}>
        {fillPlaceholder(data.ConvenienceCancelButtonLabel, 'nickname', nickname)}
      </Button>
    </div>
  );
}
