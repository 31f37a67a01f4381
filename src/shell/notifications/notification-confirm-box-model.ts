import { props } from '#core/container/dependencies.ts';
import { $PushNotificationsService } from '../service-ids.ts';
import type { PushNotificationsService } from './push-notifications-service.ts';

/** Callbacks that report to analytics what the member does with the box. Each screen uses its own event names. */
interface ConfirmBoxTracking {
  readonly trackShown?: () => void;
  readonly trackActiveClicked?: () => void;
  readonly trackNotNowClicked?: () => void;
  readonly trackRequestGranted?: () => void;
  readonly trackRequestDenied?: () => void;
}

export interface NotificationConfirmBoxProps {
  readonly tracking?: ConfirmBoxTracking;
}

export class NotificationConfirmBoxModel {
  static readonly inject = [props, $PushNotificationsService] as const;

  constructor(
    private readonly props: NotificationConfirmBoxProps,
    private readonly push: PushNotificationsService,
  ) {}

  componentDidMount(): void {
    this.props.tracking?.trackShown?.();
  }

  readonly activate = async (): Promise<void> => {
    const { tracking } = this.props;
    tracking?.trackActiveClicked?.();
    const status = await this.push.requestPermission();
    if (status === 'granted') tracking?.trackRequestGranted?.();
    else if (status === 'denied') tracking?.trackRequestDenied?.();
  };

  readonly postpone = (): void => {
    this.props.tracking?.trackNotNowClicked?.();
    this.push.dontAskThisSession();
  };
}
