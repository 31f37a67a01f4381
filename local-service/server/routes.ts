/*
 * Maps URL paths to the functions that answer them. `createRoutes` gets the control object once,
 * and the GraphQL and control routes keep using it, while the other handlers work with the visit
 * and the service passed to each call. The order matters where patterns overlap: `/apps/hostile`
 * has to come before `/apps/`, which matches it too. The pattern for `order.html` isn't tied to
 * the start of the path, so it fits at any depth, but `/apps/shop/order.html` still goes to the
 * app page.
 */
import { checkLogin } from '../forms/login-check.ts';
import { confirmOrder, sendMailbox, sendNotice } from '../forms/pages.ts';
import { setNewPassword, startReset } from '../forms/password-reset.ts';
import { openProfileUpload, receivePhoto, sendAlbumList, sendPhoto } from '../forms/photo-server.ts';
import { answerRegistration } from '../forms/registration.ts';
import { sendAppPage, sendHostilePage } from './app-page.ts';
import type { Control } from './control-commands.ts';
import { answerControl } from './control-door.ts';
import { sendJson, type Visit } from './http.ts';
import { sendDrawing, sendProfilePicture } from './pictures.ts';
import { sendPresenterPage } from './presenter-page.ts';
import type { Service } from './service.ts';

/**
 * The pattern covers only the path, so a handler that cares about the method has to check it
 * itself. A handler may return a promise, which must be awaited to notice its failure.
 */
type Route = readonly [path: RegExp, answer: (visit: Visit, service: Service) => void | Promise<void>];

/** The handlers by path. The first match is used. All other paths belong to the client's files. */
export const createRoutes = (control: Omit<Control, 'origin'>): readonly Route[] => [
  [/^(\/api-gateway)?\/graphql$/, visit => control.api.answer(visit)],
  [/^\/control\//, visit => answerControl(visit, control)],
  [/^\/logincheck\.html$/, checkLogin],
  [/^\/registration\/registration_submit\.html$/, answerRegistration],
  [/^\/api\/resetpassword\/start$/, startReset],
  [/^\/api\/resetpassword\/setnew$/, setNewPassword],
  [/^\/photos-login(jwt|otp)uploadprofile\.pl$/, openProfileUpload],
  [/^\/upload\//, receivePhoto],
  [/^\/photos\//, sendPhoto],
  [/^\/albums\//, sendAlbumList],
  [/^\/profile-pictures\//, sendProfilePicture],
  [/^\/pics\/|^\/static\/images\/(loyalty-system|pattern-bg)/, sendDrawing],
  [/^\/apps\/hostile$/, sendHostilePage],
  [/^\/apps\//, sendAppPage],
  [/^\/static\/system-app-overlay-presenter\.html$/, sendPresenterPage],
  [/^\/status\.json$/, ({ response }, { notice }) => sendJson(response, notice)],
  [/^\/ip-detection$/, ({ response }) => void response.writeHead(204).end()],
  [/^\/postfach$/, sendMailbox],
  [/^\/(agb|datenschutz|impressum|photo-desk|(hilfe|forum|wiki)(\/.*)?)$/, sendNotice],
  [/\/order\.html$/, confirmOrder],
];
