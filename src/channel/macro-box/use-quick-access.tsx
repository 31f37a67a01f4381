/*
 * Builds the short list of actions at the top of the menu. All three are prepared on each render,
 * and the settings then decide which of them appear and in which order. Each action tracks its
 * press and closes the menu before it does its work, so that the result isn't covered by the menu.
 */
import type { ReactNode } from 'react';
import { $IgnoreService } from '#connection/service-ids.ts';
import { useService } from '#core/container/container-context.ts';
import type { MessageDescriptor } from '#core/i18n/message-descriptor.ts';
import { $I18n } from '#core/service-ids.ts';
import { $ClientSettingsService } from '#settings/service-ids.ts';
import { reportCommand } from '#shell/commands/report-command.ts';
import { useOpenApp } from '#shell/commands/use-open-app.ts';
import { useMurvelShortageCheck } from '#shell/commands/use-send-murvel.ts';
import { $CommandService } from '#shell/service-ids.ts';
import { IconMute } from '#ui/icons/channel-icons.ts';
import { IconReport } from '#ui/icons/report-icon.ts';
import { MurvelIcon } from '#ui/media/murvel-icon.tsx';
import { $SnackbarService } from '#ui/service-ids.ts';
import type { CloseMacroBox } from './macro-box-content.tsx';
import { macroBoxTexts } from './macro-box-texts.ts';
import type { NamedMacroBoxUser } from './macro-box-user.ts';
import { useMacroBoxTracking } from './use-macro-box-tracking.ts';

interface QuickAccess {
  readonly title: MessageDescriptor;
  readonly icon: ReactNode;
  /**
   * May be asynchronous, as for the Murvel; its result isn't waited for.
   */
  readonly run: () => void;
}

/** Returns the actions at the top of the menu as chosen in the settings: send a Murvel, ignore, report. */
export function useQuickAccess({ id, nick, isReportable }: NamedMacroBoxUser, close: CloseMacroBox) {
  const settings = useService($ClientSettingsService);
  const commands = useService($CommandService);
  const ignoring = useService($IgnoreService);
  const snackbars = useService($SnackbarService);
  const i18n = useService($I18n);
  const track = useMacroBoxTracking();
  const isShortOfMurvels = useMurvelShortageCheck();
  const openApp = useOpenApp();

  const murvel: QuickAccess = {
    title: macroBoxTexts.murvel,
    icon: <MurvelIcon />,
    // The check for one Murvel comes first. If there are too few, the menu stays open and no click
    // is tracked.
    run: async () => {
      if (await isShortOfMurvels(1)) return;
      track('Murveln_Clicked');
      // The outcome of the command appears in the chat, so a nick list covering it has to close
      // too.
      close({ closesNickList: true });
      commands.parseAndInvokeCommand(`/Murvel ${nick}`);
    },
  };
  const ignore: QuickAccess = {
    title: macroBoxTexts.ignore,
    icon: <IconMute size="large" />,
    run: () => {
      track('Ignore_Clicked');
      close();
      // The message is shown from the callback, after the menu has been closed, and therefore uses
      // the snackbar and not the menu.
      ignoring.ignore(id, () =>
        snackbars.showSnackbar({
          type: 'macrobox',
          text: i18n.format(macroBoxTexts.ignored, { nick }),
          subtext: i18n.format(macroBoxTexts.ignoredText),
        }),
      );
    },
  };
  const report: QuickAccess = {
    title: macroBoxTexts.report,
    icon: <IconReport size="large" />,
    run: () => {
      track('Report_Clicked');
      close();
      openApp(reportCommand({ selectedUser: nick }));
    },
  };
  // "conversation" and "openProfile" were replaced by "murvel", but older settings still contain them.
  const known = new Map([
    ['conversation', murvel],
    ['openProfile', murvel],
    ['murvel', murvel],
    ['ignore', ignore],
    ['report', report],
  ]);
  // Keeps the order of the settings. An empty array drops an entry, so an unknown id leaves no
  // gap. An active "conversation" entry gives the Murvel action but keeps the id "conversation".
  return settings.macroBoxQuickAccessEntries.flatMap(entry => {
    // Reporting also needs isReportable, which is undefined until the member's data is loaded, so
    // that action may appear later than the others.
    const offered = entry.active && (entry.id !== 'report' || isReportable) && known.get(entry.id);
    return offered ? [{ id: entry.id, ...offered }] : [];
  });
}
