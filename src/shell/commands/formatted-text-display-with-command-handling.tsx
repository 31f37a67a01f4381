import { createInjectedComponent, declareProps } from '#core/container/injected-component.tsx';
import { runOnce } from '#core/environment/run-once.ts';
import { FormattedTextView, type FormattedTextViewProps } from '#ui/formatted-text/formatted-text-view.tsx';
import { $SnackbarService } from '#ui/service-ids.ts';
import { $CommandService } from '../service-ids.ts';
import type { CommandContext } from './command-service.ts';

interface FormattedTextDisplayWithCommandHandlingProps extends Omit<FormattedTextViewProps, 'onLinkClicked'> {
  /** Passed on to the commands that are pressed in this text. */
  commandContext?: CommandContext;
  /** Called when a command has been started, not when it has finished. */
  onCommandExecuted?: (commandName: string, parameter: string) => void;
}

/** Formatted text that runs the commands in its links when they are pressed. */
export const FormattedTextDisplayWithCommandHandling = createInjectedComponent(
  {
    name: 'FormattedTextDisplayWithCommandHandling',
    inject: { commands: $CommandService, snackbars: $SnackbarService },
    props: declareProps<FormattedTextDisplayWithCommandHandlingProps>(),
  },
  function FormattedTextDisplayWithCommandHandling(props) {
    const { commands, snackbars, commandContext, onCommandExecuted, ...text } = props;
    const handleLink = (target: string) => {
      const call = commands.tryParseCommandCall(target);
      if (!call) return false;
      runOnce(target, () => {
        const invoked = commands.invokeCommand(call, commandContext).catch(() => snackbars.showGenericError());
        onCommandExecuted?.(call.commandName, call.parameter);
        return invoked;
      });
      return true;
    };
    return <FormattedTextView {...text} onLinkClicked={handleLink} />;
  },
);
