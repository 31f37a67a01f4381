import { setTimeout as sleep } from 'node:timers/promises';
import { type ExecutionResult, execute, GraphQLError } from 'graphql';
import { createMember, type Member } from '../community/member.ts';
import type { KnownDocument } from './documents.ts';
import type { RequestContext } from './executable-schema.ts';
import { readBody, sendJson, type Visit } from './http.ts';
import type { Service } from './service.ts';

export interface OperationRequest {
  readonly query: string;
  readonly operationName?: string;
  readonly variables?: Record<string, unknown>;
}

const fieldsWithoutToken = ['login.createDeviceToken', 'pushnotification.removeFirebaseInstanceId'];
const fieldsForDeviceTokens = ['login.refreshSession'];

/** Answers queries and mutations, after checking the token that each of them requires. */
export class GraphqlApi {
  constructor(private readonly service: Service) {}

  async answer({ request, response }: Visit): Promise<void> {
    if (Date.now() < this.service.faults.apiIsDownUntil) return void response.destroy();
    const operation = readRequest(await readBody(request));
    const document = operation && this.read(operation.query);
    if (!document)
      return sendJson(response, { errors: [{ message: 'The request contains no valid GraphQL document' }] }, 400);

    const token = request.headers.authorization?.replace(/^Bearer /, '');
    const viewer = this.findViewer(document, token);
    this.service.journal.note(document.name, viewer?.nick, operation.variables);
    const fault = this.service.faults.take(document.name);
    if (fault?.delay) await sleep(fault.delay);
    if (fault?.hangUp === true) return void response.destroy();
    if (fault?.status)
      return sendJson(response, { errors: [{ message: 'A test has requested this failure' }] }, fault.status);
    if (fault?.errors) return sendJson(response, { errors: fault.errors.map(message => ({ message })) });
    if (!viewer) return sendJson(response, { errors: [{ message: 'The token is missing or not valid' }] }, 401);

    const origin = `http://${request.headers.host}`;
    const session = this.service.community.tokens.sessionOf(token);
    const answer = await this.run(operation, { viewer, session, origin, fault });
    if (fault?.hangUp) response.destroy();
    else sendJson(response, answer);
  }

  /** Runs an operation as the given member without checking a token. */
  async run(operation: OperationRequest, context: Omit<RequestContext, 'community'>): Promise<ExecutionResult> {
    const { document, errors } = this.service.documents.read(operation.query);
    if (errors.length > 0) return { errors };
    return execute({
      schema: this.service.schema,
      document,
      operationName: operation.operationName,
      variableValues: operation.variables,
      contextValue: { community: this.service.community, ...context } satisfies RequestContext,
    });
  }

  private read(text: string): KnownDocument | undefined {
    try {
      return this.service.documents.read(text);
    } catch (error) {
      if (error instanceof GraphQLError) return undefined;
      throw error;
    }
  }

  /**
   * Returns the member for whom the request is carried out. Undefined if the token isn't sufficient for the requested
   * fields.
   */
  private findViewer({ fields }: KnownDocument, token: string | undefined): Member | undefined {
    const { members, tokens } = this.service.community;
    if (fields.every(field => fieldsWithoutToken.includes(field))) return nobody;
    if (!fields.every(field => fieldsForDeviceTokens.includes(field))) return members.get(tokens.memberIdOf(token));
    const holder = tokens.holderOf(token);
    if (!holder) return undefined;
    // After a restart, an id may belong to another member. So the nick in the token must match as well, or be a
    // previous one.
    const member = members.get(holder.id);
    return member && [member.nick, ...member.aliasNicks].includes(holder.nick) ? member : departed(holder.nick);
  }
}

const nobody = createMember({ id: '0', nick: '' }, 0);

/** Returns a placeholder for a member who registered before the service was restarted. Their token is still valid. */
const departed = (nick: string): Member =>
  createMember(
    {
      id: '0',
      nick,
      loginRefusal: {
        at: 'session',
        message: `„${nick}“ gibt es nicht mehr: Diese Community vergisst neue Mitglieder, wenn sie neu gestartet wird. Registriere dich einfach noch einmal.`,
      },
    },
    0,
  );

function readRequest(body: Buffer): OperationRequest | undefined {
  try {
    const request = JSON.parse(body.toString());
    return typeof request?.query === 'string' ? request : undefined;
  } catch {
    return undefined;
  }
}
