import type { LandingFrameMessage } from '#shared/landing-frame-message.ts';
import { postToClient } from '../common/post-to-client.ts';

interface HistoryState {
  stepId: string;
}

/** The history in which the steps stand, so that going back leads to the step before. */
interface HistoryAdapter {
  push(state: HistoryState): void;
  /** Calls for each step that the browser goes back or forward to. Gives the way to end it. */
  addListener(listener: (state: HistoryState) => void): () => void;
}

/** In a frame the client keeps the history: a device's back button only knows the client. */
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
