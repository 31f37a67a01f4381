import type { Environment } from '#core/environment/environment.ts';
import { openInNewWindow } from '#core/environment/open-in-new-window.ts';
import { currentPress } from '#core/environment/press.ts';
import { AssertionError } from '#core/foundation/assertion-error.ts';
import { createKeyMappedMap } from '#core/foundation/caches.ts';
import type { Disposable } from '#core/foundation/disposable.ts';
import { errorResult, okResult, type Result } from '#core/foundation/result.ts';
import { $Environment } from '#core/service-ids.ts';
import { type CommandCall, parseCommandCall } from './parse-command-call.ts';

/**
 * Where a command was entered: typed into a channel's input, or pressed in a message of the channel. Undefined
 * elsewhere.
 */
export type CommandContext = 'channel' | 'channel_message';

export interface CommandDefinition {
  readonly commandName: string;
  invoke(parameter: string, context?: CommandContext): Promise<void>;
  /** If it returns false, the call is passed on to the channel or the service. */
  shouldInvoke?(parameter: string, context?: CommandContext): boolean;
}

/** Notified of every call of a command, no matter who runs it. */
export interface CommandListener {
  readonly commandName: string;
  onInvoked(parameter: string, context?: CommandContext): void;
}

/** Receives the commands that no definition handles. Resolves to true if it has handled the call. */
export interface FallbackCommandHandler {
  invoke(commandName: string, parameter: string, context?: CommandContext): Promise<boolean>;
}

export type CommandInvokeError = 'CommandNotParsable' | 'NoCommandDefinitionFound' | 'CommandNotSuccessful';
type CommandResult = Result<void, CommandInvokeError>;

interface OpenUrlCommand {
  readonly commandName: string;
  readonly url: string;
  /** If false, calls with a parameter are passed on. */
  readonly shouldInvokeWithParameter?: boolean;
}

const byName = <TValue>() => createKeyMappedMap<string, string, TValue>(name => name.toLowerCase());

/** Runs the slash commands that the client handles itself, and passes all others on. */
export class CommandService {
  static readonly inject = [$Environment] as const;

  private readonly definitions = byName<CommandDefinition>();
  private readonly listeners = byName<readonly CommandListener[]>();
  private fallbackHandler: FallbackCommandHandler | undefined;

  constructor(private readonly environment?: Pick<Environment, 'messengerSystemAppInterface'>) {}

  /** Registers a command. Returns undefined if the name is already taken. */
  registerCommand(definition: CommandDefinition): Disposable | undefined {
    const { commandName } = definition;
    if (this.definitions.has(commandName)) return undefined;
    this.definitions.set(commandName, definition);
    return {
      dispose: () => {
        if (this.definitions.get(commandName) === definition) this.definitions.delete(commandName);
      },
    };
  }

  registerOpenUrlCommand({ commandName, url, shouldInvokeWithParameter = false }: OpenUrlCommand) {
    return this.registerCommand({
      commandName,
      invoke: async () => openInNewWindow(url),
      shouldInvoke: parameter => shouldInvokeWithParameter || !parameter.trim(),
    });
  }

  registerCommandListener(listener: CommandListener): Disposable {
    const { commandName } = listener;
    this.listeners.set(commandName, [...this.getListeners(commandName), listener]);
    return {
      dispose: () =>
        this.listeners.set(
          commandName,
          this.getListeners(commandName).filter(other => other !== listener),
        ),
    };
  }

  setFallbackCommandHandler(handler: FallbackCommandHandler): Disposable {
    if (this.fallbackHandler) throw new AssertionError('There is already a fallback command handler!');
    this.fallbackHandler = handler;
    return {
      dispose: () => {
        if (this.fallbackHandler === handler) this.fallbackHandler = undefined;
      },
    };
  }

  tryParseCommandCall(text: string): CommandCall | undefined {
    return parseCommandCall(text);
  }

  async parseAndInvokeCommand(text: string, context?: CommandContext): Promise<CommandResult> {
    const call = parseCommandCall(text);
    return call ? this.invokeCommand(call, context) : errorResult('CommandNotParsable');
  }

  async invokeCommand(call: CommandCall, context?: CommandContext): Promise<CommandResult> {
    const { commandName, parameter } = call;
    const desktopHost = this.environment?.messengerSystemAppInterface;
    if (desktopHost) {
      desktopHost.client.executeSlashCommand(`/${commandName} ${parameter}`);
      return okResult(undefined);
    }
    const definition = this.findDefinition(call, context);
    if (definition) {
      this.invokeListeners(call, context);
      await currentPress().answer(() => definition.invoke(parameter, context));
      return okResult(undefined);
    }
    if (!this.fallbackHandler) return errorResult('NoCommandDefinitionFound');
    const isHandled = await this.fallbackHandler.invoke(commandName, parameter, context);
    return isHandled ? okResult(undefined) : errorResult('CommandNotSuccessful');
  }

  /** Whether the client would run the command itself. */
  shouldInvoke(call: CommandCall, context?: CommandContext): boolean {
    return this.findDefinition(call, context) !== undefined;
  }

  invokeListeners({ commandName, parameter }: CommandCall, context?: CommandContext): void {
    for (const listener of this.getListeners(commandName)) listener.onInvoked(parameter, context);
  }

  private findDefinition({ commandName, parameter }: CommandCall, context?: CommandContext) {
    const definition = this.definitions.get(commandName);
    return definition?.shouldInvoke?.(parameter, context) === false ? undefined : definition;
  }

  private getListeners(commandName: string): readonly CommandListener[] {
    return this.listeners.get(commandName) ?? [];
  }
}
