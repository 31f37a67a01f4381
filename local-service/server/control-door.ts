import { type Control, type ControlCommands, controlCommands } from './control-commands.ts';
import { readBody, sendJson, type Visit } from './http.ts';

/**
 * Only accepts known host names. Otherwise, a foreign page could point its own domain to this computer and send
 * commands.
 */
const isThisComputer = /^(localhost|127\.0\.0\.1)(:\d+)?$/;

/**
 * Handles `POST /control/<command>` with a JSON body. Requires the JSON content type, which forms on foreign pages
 * can't send.
 */
export async function answerControl(
  { request, response, url }: Visit,
  control: Omit<Control, 'origin'>,
): Promise<void> {
  const name = url.pathname.replace('/control/', '');
  const command = Object.hasOwn(controlCommands, name) && controlCommands[name as keyof ControlCommands];
  const { host = '', 'content-type': type = '' } = request.headers;
  const isOrder = request.method === 'POST' && type.startsWith('application/json') && isThisComputer.test(host);
  if (!command || !isOrder) {
    return sendJson(
      response,
      { error: `There is no command "${name}", or it wasn't sent as a POST request with JSON` },
      404,
    );
  }
  try {
    const order = JSON.parse((await readBody(request)).toString() || '{}');
    sendJson(response, { result: (await command(order as never, { ...control, origin: url.origin })) ?? null });
  } catch (error) {
    sendJson(response, { error: String(error) }, 400);
  }
}
