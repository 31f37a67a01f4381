import { $UserService } from '#connection/service-ids.ts';
import type { UserService } from '#connection/user/user-service.ts';
import { resolvePictureUrl } from '#core/formatted-text/resolve-picture-url.ts';
import { Disposable } from '#core/foundation/disposable.ts';
import type { CommandDefinition, CommandService } from '#shell/commands/command-service.ts';
import { $CommandService, $SoundService, $ViewService } from '#shell/service-ids.ts';
import type { SoundService } from '#shell/sounds/sound-service.ts';
import type { ViewService } from '#shell/views/view-service.ts';
import type { JoinChannelService } from '../join/join-channel-service.ts';
import { $JoinChannelService, channelListViewId } from '../service-ids.ts';
import { answerChallenge } from './answer-challenge.ts';
import { communityPages } from './community-pages.ts';
import { splitActions } from './split-actions.ts';
import { stripChannelNamePrefixes } from './strip-channel-name-prefixes.ts';

/** Registers the channel commands that the client runs itself. */
export class Commands {
  static readonly inject = [$CommandService, $JoinChannelService, $ViewService, $UserService, $SoundService] as const;

  readonly dispose = Disposable.fn();

  constructor(
    private readonly commands: CommandService,
    private readonly joins: JoinChannelService,
    private readonly views: ViewService,
    private readonly users: UserService,
    private readonly sounds: SoundService,
  ) {
    const definitions: readonly CommandDefinition[] = [
      {
        commandName: 'go',
        invoke: parameter => this.goTo(stripChannelNamePrefixes(parameter)),
        // Typed in a channel, the command is handled by the service.
        shouldInvoke: (_parameter, context) => context === undefined,
      },
      { commandName: 'doubleaction', invoke: parameter => this.runAll(splitActions(parameter)) },
      { commandName: 'playsound', invoke: async parameter => this.playSound(parameter.split(':')[1]) },
      { commandName: 'challenge', invoke: parameter => this.answer(parameter) },
    ];
    for (const definition of definitions) this.dispose.track(commands.registerCommand(definition));
    for (const page of communityPages) this.dispose.track(commands.registerOpenUrlCommand(page));
  }

  private async goTo(channelName: string): Promise<void> {
    if (channelName.trim()) await this.joins.joinChannelByName(channelName);
    else this.views.openView(channelListViewId);
  }

  private async runAll(texts: readonly string[]): Promise<void> {
    for (const text of texts) await this.commands.parseAndInvokeCommand(text);
  }

  private playSound(address: string | undefined): void {
    if (address) this.sounds.playSoundFromUrl(resolvePictureUrl(address));
  }

  private async answer(parameter: string): Promise<void> {
    const [challenge = '', commandName] = parameter.split(' ');
    const nick = this.users.currentUser?.nick;
    if (!/^-?\d+$/.test(challenge) || !commandName || !nick) return;
    const answer = answerChallenge(BigInt(challenge), nick);
    if (answer !== undefined) await this.commands.parseAndInvokeCommand(`/${commandName} ${answer}`);
  }
}
