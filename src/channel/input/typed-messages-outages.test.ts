import { expect, test } from 'vitest';
import { Deferred } from '#core/foundation/deferred.ts';
import { delay } from '#core/foundation/delay.ts';
import { errorResult, okResult } from '#core/foundation/result.ts';
import { CommandService } from '#shell/commands/command-service.ts';
import { $CommandService } from '#shell/service-ids.ts';
import { startTestClient } from '../../testing/test-client.ts';
import { $ActiveChannelService, $JoinChannelService } from '../service-ids.ts';
import { TypedMessages } from './typed-messages.ts';

const unreached = errorResult({ kind: 'NetworkError', error: 'no text' });
const refused = errorResult({ kind: 'DomainError', error: 'FORBIDDEN' });

let seed = 1;
function random(): number {
  seed = (seed * 48_271) % 2_147_483_647;
  return seed / 2_147_483_647;
}
const chance = (share: number) => random() < share;
const pause = (longest: number) => delay(random() * longest);

/** A channel on a line that breaks at any time. Requests, answers and events are lost independently. */
class UnreliableChannel {
  /** All messages that the service has received. */
  readonly said: { readonly text: string; readonly message: object }[] = [];
  isBroken = false;
  private readonly heard = new Set<object>();
  private absence: Deferred | undefined;

  get isAway(): boolean {
    return this.absence !== undefined;
  }
  readonly getMessages = () => [...this.heard];
  readonly waitForReturn = async () => this.absence?.promise;

  readonly loadMissedMessages = async () => {
    await pause(200);
    if (this.isBroken) return false;
    for (const { message } of this.said) this.heard.add(message);
    return true;
  };

  readonly send = async (text: string) => {
    await pause(200);
    if (!this.isBroken) {
      if (chance(0.1)) return refused;
      void this.receive(text);
      await pause(300);
      if (!this.isBroken && chance(0.9)) return okResult({});
    }
    await pause(3000);
    return unreached;
  };

  /** The client notices the loss up to 5 s later. */
  async breakLine(): Promise<void> {
    this.isBroken = true;
    pause(5000).then(() => {
      if (this.isBroken) this.absence ??= new Deferred();
    });
    await pause(12_000);
    this.absence ??= new Deferred();
    this.isBroken = false;
    await this.loadMissedMessages();
    this.absence.resolve();
    this.absence = undefined;
  }

  private async receive(text: string): Promise<void> {
    const message = {
      __typename: 'ChannelMsgPublic',
      sender: { id: '1' },
      formattedText: `{"text":{"text":"${text}"}}`,
    };
    this.said.push({ text, message });
    await pause(300);
    if (!this.isBroken) this.heard.add(message);
  }
}

test('after any sequence of outages, each line is either in the channel or in the input, exactly once and in order', async () => {
  for (let run = 0; run < 100; run++) {
    const { make, pass, provide } = startTestClient();
    const channel = new UnreliableChannel();
    provide($ActiveChannelService, { joinedChannel: channel as never });
    provide($JoinChannelService, channel as never);
    provide($CommandService, new CommandService());
    const messages = make(TypedMessages);
    await pass(0);

    let text = '';
    let last = 0;
    const restoreTexts = (texts: readonly unknown[]) => {
      text = [...texts, text].filter(Boolean).join('\n');
    };
    const openField = () => messages.registerField({ getText: () => text, restoreTexts });
    let field = openField();
    for (let step = 0; step < 60; step++) {
      if (chance(0.25)) {
        // Everything that has returned to the input is sent with the next line.
        const typed = [text, `Zeile${++last}`].filter(Boolean).join('\n');
        text = '';
        messages.send({ typed, channel: channel as never });
      }
      if (!channel.isBroken && !channel.isAway && chance(0.05)) void channel.breakLine();
      if (chance(0.05)) {
        field.dispose();
        text = '';
        await pass(random() * 3000);
        field = openField();
      }
      await pass(random() * 1500);
    }
    await pass(60_000);
    messages.dispose();

    const returned = text.match(/\d+/g)?.map(Number) ?? [];
    const arrived = channel.said.flatMap(message => message.text.match(/\d+/g) ?? []).map(Number);
    const byNumber = (one: number, other: number) => one - other;
    expect(returned).toEqual(returned.toSorted(byNumber));
    expect([...arrived, ...returned].sort(byNumber)).toEqual(Array.from({ length: last }, (_, index) => index + 1));
  }
});
