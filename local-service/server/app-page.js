// Runs in the page of an app. Connects to the client, applies its colours, and reports presses.

const { actions, atStart, firstDayText, screens } = JSON.parse(document.getElementById('plan').textContent);
/**
 * Random for each page load and sent along with every message as the app's own id.
 */
const own = Math.random().toString(36).slice(2);
const appId = location.pathname.split('/').pop();
const [title, text] = [document.querySelector('h1'), document.querySelector('[role=status]')];
const [leave, picture] = [document.getElementById('leave'), document.getElementById('picture')];
/**
 * What `show` falls back to when no screen matches. `start` overwrites its text, so that going
 * back shows the text with the nick filled in.
 */
const usual = { title: title.textContent, text: text.textContent };
let count = 0;
let stack = [];

const post = message => parent?.postMessage(JSON.stringify({ securityIdFromApp: own, ...message }), '*');
/**
 * The data is encoded twice, here and again in `post`, so the receiver has to parse `data`
 * separately. The type is sent both as key and within the data.
 */
const tellClient = (type, data = {}) =>
  post({ command: 'sendEventToClient', key: type, data: JSON.stringify({ type, ...data }) });

/** Commands that run in the page itself. All others are sent to the client. */
const ownCommands = {
  presentDialog({ text }) {
    tellClient('OVERLAY_MOUNT');
    parent.frames['system-app-overlay-presenter']?.present(appId, text, () => tellClient('OVERLAY_UNMOUNT'));
  },
  /** Counts presses. Starts again at 0 when the page is reloaded. */
  count({ text: unit }) {
    text.textContent = `${++count} ${unit}`;
  },
  go({ path, params }) {
    const route = { key: Math.random().toString(36).slice(2), path, params };
    // Home discards the routes so far, and any other path goes on top. `show` must run first
    // because it stores the new stack that is then reported.
    show(path === 'home' ? [route] : [...stack, route]);
    tellClient('ROUTER_UPDATE', { stack });
  },
};

function style({ theme, accentColor, contentBg }) {
  document.documentElement.className = theme;
  if (contentBg) document.documentElement.style.setProperty('--ground', contentBg);
  if (accentColor) document.documentElement.style.setProperty('--accent', accentColor);
}

/** Shows the content for the screens of the surrounding view, whose root comes first. */
function show(routes) {
  stack = routes;
  const { taskId, activeTab } = stack.at(-1)?.params ?? {};
  const isTask = stack.at(-1)?.path === 'taskDetail';
  // For a task with id 7 this looks up `task 7`, otherwise the name of the active tab. The cards
  // in `main` are visible only with the usual content.
  const screen = (isTask ? screens[`task ${taskId}`] : screens[activeTab]) ?? usual;
  title.textContent = screen.title;
  text.textContent = screen.text;
  for (const main of document.querySelectorAll('main')) main.hidden = screen !== usual;
}

const heard = {
  answer: data => {
    text.textContent = data;
  },
  routerEvent({ stack: routes, showCloseButton }) {
    leave.hidden = !showCloseButton;
    // An empty stack is ignored, so the current content stays.
    if (screens && routes.length > 0) show(routes);
  },
  CONTEXT_CHANGE: ({ context }) => style(context),
  APP_STATE_CHANGE({ isActive }) {
    document.documentElement.dataset.state = isActive;
  },
  passwordChanged: () => tellClient('changePasswordSuccess', { tanNeeded: false }),
  onImageSelected({ image, name }) {
    Object.assign(picture, { src: image, alt: name, hidden: false });
  },
};

/**
 * Runs when the client sends `initBridge`. Returns the client's id first and then reports that the
 * app is ready, before any signals of `atStart`.
 */
function start({ securityIdFromClient, context = {}, nick, pageData }) {
  style(context);
  leave.hidden = !context.showCloseButton;
  text.textContent = usual.text = usual.text.replace('{nick}', nick);
  post({ command: 'onAppInit', securityIdFromClient });
  post({ command: 'onAppReady' });
  // New members have no favourites and no finished tasks yet.
  if (!JSON.parse(pageData).config.isFirstDay) atStart.forEach(post);
  else if (firstDayText) {
    // Must also change `usual`, as the call of `show` below would otherwise bring back the old
    // text.
    text.textContent = usual.text = firstDayText;
    document.querySelector('main')?.remove();
  }
  const routes = context.routerInfo?.stack ?? [];
  if (!screens) return;
  // Without routes from the client the page begins at home with its tasks, and only then reports
  // its own stack.
  show(routes.length > 0 ? routes : [{ key: 'home', path: 'home', params: { activeTab: 'tasks' } }]);
  if (routes.length === 0) tellClient('AFTER_ROUTER_INIT', { stack });
}

addEventListener('message', ({ source, data }) => {
  // Only messages from the surrounding window count, and only strings, since they are parsed as
  // JSON.
  if (source !== parent || typeof data !== 'string') return;
  const message = JSON.parse(data);
  if (message.command === 'initBridge') start(message);
  else heard[message.key]?.(message.data);
});

leave.onclick = () => tellClient('CLOSE_APP');
document.body.addEventListener('click', event => {
  const fields = Array.from(document.querySelectorAll('input'), ({ value }) => value);
  // Placeholders for what was typed: with the inputs "a" and "b", `$1` becomes `a` and `$all`
  // becomes `["a","b"]`.
  const typed = { $1: fields[0], $all: JSON.stringify(fields) };
  // Clicks beside a button, or on one without an index such as `leave`, find no actions and do
  // nothing.
  for (const signal of actions[event.target.closest('button')?.dataset.index] ?? []) {
    const runHere = ownCommands[signal.command];
    if (runHere) runHere(signal);
    else post({ ...signal, data: typed[signal.data] ?? signal.data });
  }
});
