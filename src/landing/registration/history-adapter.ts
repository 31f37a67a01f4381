import type { LandingFrameMessage } from '#shared/landing-frame-message.ts';
import { postToClient } from '../common/post-to-client.ts';

interface HistoryState {
  stepId: string;
}

/** The browser history with an entry for each step, so that Back leads to the previous step. */
interface HistoryAdapter {
  push(state: HistoryState): void;
  /** Calls the listener with each step opened by Back or Forward. Returns a function that removes the listener. */
  addListener(listener: (state: HistoryState) => void): () => void;
}

/**
 * Used inside the client's frame, where the client manages the history: a device's back button only affects the client.
 */
const messageAdapter: HistoryAdapter = {
  push: ({ stepId }) => postToClient({ type: 'history-push', stepId }),
  addListener: listener =>
    listen('message', ({ origin, data }: MessageEvent<LandingFrameMessage>) => {
      if (origin === location.origin && data?.type === 'popstate') listener(data.state);
    }),
};

const browserHistoryAdapter: HistoryAdapter = {
  push: state => history.pushState(state, ''),
  addListener: listener =>
    listen('popstate', ({ state }) => {
      if (state) listener(state);
    }),
};

export function selectHistoryAdapter(): HistoryAdapter {
  return window === window.top ? browserHistoryAdapter : messageAdapter;
}

function listen<Type extends keyof WindowEventMap>(type: Type, listener: (event: WindowEventMap[Type]) => void) {
  window.addEventListener(type, listener);
  return () => window.removeEventListener(type, listener);
}
