import type { TypedDocumentNode } from '@graphql-typed-document-node/core';
import { print } from 'graphql';
import { GetUserIdFromNickDocument } from '#connection/operations/user-data.generated.ts';
import type { ControlCommands } from './server/control-commands.ts';

type Order<Name extends keyof ControlCommands> = Parameters<ControlCommands[Name]>[0];
type Result<Name extends keyof ControlCommands> = Awaited<ReturnType<ControlCommands[Name]>>;

/** Prepares the community for a test and checks its state. `README.md` explains the commands. */
export class ControlClient {
  constructor(private readonly origin: string) {}

  async order<Name extends keyof ControlCommands>(name: Name, order: Order<Name>): Promise<Result<Name>> {
    const response = await fetch(`${this.origin}/control/${name}`, {
      method: 'POST',
      headers: { 'content-type': 'application/json' },
      body: JSON.stringify(order),
    });
    const { result, error } = await response.json();
    if (error) throw new Error(`${name}: ${error}`);
    return result;
  }

  reset() {
    return this.order('reset', {});
  }

  /** Returns the id of a member, which operations need as an argument. */
  async idOf(nick: string): Promise<string> {
    const { user } = await this.act('Anna', GetUserIdFromNickDocument, { nick, accountForNickSwitch: false });
    return user.userFromNick!.id;
  }

  /** Runs an operation of the client as the given member. */
  async act<Data, Variables extends Record<string, unknown>>(
    as: string,
    document: TypedDocumentNode<Data, Variables>,
    variables: Variables,
  ): Promise<Data> {
    const { data, errors } = await this.order('act', { as, query: print(document), variables });
    if (errors) throw new Error(errors.map(({ message }) => message).join('\n'));
    return data as Data;
  }
}
