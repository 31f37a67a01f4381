import { type Control, type ControlCommands, controlCommands } from './control-commands.ts';
import { readBody, sendJson, type Visit } from './http.ts';

/** `POST /control/<command>` with the order as JSON. The content type keeps the forms of foreign pages out. */
export async function answerControl(
  { request, response, url }: Visit,
  control: Omit<Control, 'origin'>,
): Promise<void> {
  const name = url.pathname.replace('/control/', '');
  const command = Object.hasOwn(controlCommands, name) && controlCommands[name as keyof ControlCommands];
  if (!command || request.method !== 'POST' || !request.headers['content-type']?.startsWith('application/json')) {
    return sendJson(response, { error: `There is no command "${name}" for a ${request.method} of this kind` }, 404);
  }
  try {
    const order = JSON.parse((await readBody(request)).toString() || '{}');
    sendJson(response, { result: (await command(order as never, { ...control, origin: url.origin })) ?? null });
  } catch (error) {
    sendJson(response, { error: String(error) }, 400);
  }
}
