import type { ComponentType } from 'react';
import { Disposable } from '#core/foundation/disposable.ts';
import type { MessageFormatProvider } from '#core/i18n/message-format-provider.ts';
import { drawsNothing } from '#core/modules/draws-nothing.ts';
import { $MessageFormatProvider } from '#core/service-ids.ts';
import type { CommandService } from '#shell/commands/command-service.ts';
import { $CommandService, $ViewService } from '#shell/service-ids.ts';
import type { ViewService } from '#shell/views/view-service.ts';
import { type ProfileVisitorsViewProps, profileVisitorsViewId, type VisitorsPanelProps } from '../service-ids.ts';
import { profileVisitorsTexts } from './profile-visitors-texts.ts';
import { ProfileVisitorsView } from './profile-visitors-view.tsx';

/** Lends the visitors' screens to the other features, and opens them by "/openmv3profilevisitors". */
export class ProfileVisitors {
  static readonly inject = [$MessageFormatProvider, $CommandService, $ViewService] as const;

  readonly dispose = Disposable.fn();

  readonly ProfileVisitors = ProfileVisitorsView;
  readonly VisitorsPanel: ComponentType<VisitorsPanelProps> = drawsNothing;
  readonly ProfileVisitorsView: ComponentType<ProfileVisitorsViewProps> = ProfileVisitorsView;

  constructor(formats: MessageFormatProvider, commands: CommandService, views: ViewService) {
    formats.registerFormatProvider(profileVisitorsTexts);
    this.dispose.track(
      commands.registerCommand({
        commandName: 'openmv3profilevisitors',
        invoke: async () => void views.openView(profileVisitorsViewId),
      }),
    );
  }
}
