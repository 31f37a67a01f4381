import { expect, test } from 'vitest';
import type { AuthenticatedClientService } from '#connection/client/authenticated-client-service.ts';
import { okResult } from '#core/foundation/result.ts';
import { type CommandContext, CommandService } from './command-service.ts';
import { CommandWithoutChannelService } from './command-without-channel-service.ts';
import { parseCommandCall } from './parse-command-call.ts';
import { parseSilenceParameter } from './parse-silence-parameter.ts';
import { reportCommand } from './report-command.ts';

test.each([
  ['/W Anna Lena', { commandName: 'w', parameter: 'Anna Lena' }],
  ['/me', { commandName: 'me', parameter: '' }],
  ['/me ', { commandName: 'me', parameter: '' }],
  ['/p  Hallo ', { commandName: 'p', parameter: ' Hallo ' }],
  ['/a\tb c', { commandName: 'a\tb', parameter: 'c' }],
  ['/', undefined],
  ['/ me', undefined],
  ['me', undefined],
  ['/me\nlacht', undefined],
  ['/me lacht\nlaut', undefined],
])('%j is parsed as %j', (text, call) => expect(parseCommandCall(text)).toEqual(call));

test.each([
  ['Lobby', { kind: 'silence', channel: 'Lobby', days: null }],
  ['sid~app12:Lobby:3', { kind: 'silence', channel: 'Lobby', days: 3 }],
  ['Lobby:', { kind: 'silence', channel: 'Lobby', days: 0 }],
  ['Lobby:bald', { kind: 'silence', channel: 'Lobby', days: null }],
  ['sid~app12:!Lobby:3', { kind: 'revertSilence', channel: 'Lobby:3' }],
])('"/silence %s" asks for %j', (parameter, order) => expect(parseSilenceParameter(parameter)).toEqual(order));

test.each([
  [{ selectedUser: 'Anna' }, "{selectedUser:'Anna'}"],
  [{ selectedUser: "O'Neil\\" }, "{selectedUser:'O\\'Neil\\\\'}"],
  [{ selectedPhotoId: '7', selectedUser: 'Ben "B"' }, `{selectedPhotoId:'7', selectedUser:'Ben "B"'}`],
  [
    { selectedPhotoCommentData: { photoId: '7', commentId: '"' } },
    '{selectedPhotoCommentData:{photoId:"7", commentId:"\\""}}',
  ],
])('%j is reported by %s', (subject, record) => {
  expect(reportCommand(subject)).toBe(`/opensystemapp UserReport:${record}`);
});

/** Logs which handler receives which call. */
function setUp() {
  const log: string[] = [];
  const commands = new CommandService();
  const add = () =>
    commands.registerCommand({
      commandName: 'Memory',
      shouldInvoke: (parameter, context) => parameter === '' && context !== 'channel',
      invoke: async () => void log.push('client'),
    });
  commands.registerCommandListener({ commandName: 'memory', onInvoked: text => log.push(`heard "${text}"`) });
  return { log, commands, add };
}

test.each<[text: string, context: CommandContext | undefined, outcome: string, log: string[]]>([
  ['/MEMORY', undefined, 'ok', ['heard ""', 'client']],
  ['/memory', 'channel', 'CommandNotSuccessful', ['fallback memory']],
  ['/memory now', undefined, 'CommandNotSuccessful', ['fallback memory now']],
  ['/quiz', undefined, 'CommandNotSuccessful', ['fallback quiz']],
  ['quiz', undefined, 'CommandNotParsable', []],
])('%s in the context %s has the result %s', async (text, context, outcome, expected) => {
  const { log, commands, add } = setUp();
  add();
  commands.setFallbackCommandHandler({
    invoke: async (name, parameter) => {
      log.push(`fallback ${name} ${parameter}`.trim());
      return false;
    },
  });
  const result = await commands.parseAndInvokeCommand(text, context);
  expect(result.match({ ok: 'ok', error: error => error })).toBe(outcome);
  expect(log).toEqual(expected);
});

test('a name belongs to its first owner until the command is unregistered', async () => {
  const { commands, add } = setUp();
  const owner = add();
  expect(add()).toBeUndefined();
  owner?.dispose();
  const next = add();
  owner?.dispose();
  expect(next && commands.shouldInvoke({ commandName: 'memory', parameter: '' })).toBe(true);
});

test.each([
  [['memory'], undefined, ['heard ""', 'client']],
  [['/memory'], undefined, ['heard ""', 'client']],
  [['/memory 42 7'], undefined, ['heard "42 7"', 'sent /memory 42 7']],
  [['memory', '42'], undefined, ['heard "42"', 'sent /memory 42']],
  [['loyaltySystem', 'open'], undefined, ['sent /loyaltySystem open']],
  [['memory'], { disableClientSideCommandHandling: true }, ['heard ""', 'sent /memory']],
] as const)('without a channel, %j with the options %j causes %j', async ([command, parameter], options, expected) => {
  const { log, commands, add } = setUp();
  add();
  const currentMv3Client = {
    mutate: async (_: unknown, { event }: { event: { command: string } }) => {
      log.push(`sent ${event.command}`);
      return okResult({ primaryData: { __typename: 'SendSlashCommandSuccess' } });
    },
  };
  const service = new CommandWithoutChannelService(
    async () => ({ currentMv3Client }) as unknown as AuthenticatedClientService,
    {} as never,
    {} as never,
    commands,
  );
  expect(await service.invokeCommand(command, parameter, options)).toBe('SendSlashCommandSuccess');
  expect(log).toEqual(expected);
});
