/*
 * Keeps one frame mounted all the time and switches only its style and its reachability for
 * keyboard and screen reader. The page thus stays loaded and can answer a request at once. The
 * model provides the address, the layer and the shown app, and Escape calls its hide method while
 * something is shown.
 */
import type { CSSProperties } from 'react';
import { createInjectedComponent } from '#core/container/injected-component.tsx';
import { useEscape } from '#ui/overlays/escape-key.ts';
import { framePermissions } from '../frame/apps-webview.tsx';
import { OverlayPresenterModel } from './overlay-presenter-model.ts';

const frameStyle: CSSProperties = { position: 'absolute', inset: 0, width: '100%', height: '100%', border: 0 };
/**
 * Moves the frame up by its own height and lets presses through, so that it covers nothing
 * although it is still mounted.
 */
const hiddenStyle: CSSProperties = { opacity: 0, pointerEvents: 'none', transform: 'translateY(-100%)' };

/** A frame as large as the client, in which apps with small frames can show dialogs. They find it by its name. */
export const SystemAppOverlayPresenter = createInjectedComponent(
  { name: 'SystemAppOverlayPresenter', model: OverlayPresenterModel },
  function SystemAppOverlayPresenter({ model }) {
    const isShown = model.shownAppId !== undefined;
    useEscape(() => model.hide(), { isOpen: isShown });
    return (
      <iframe
        ref={model.iframeRef}
        name="system-app-overlay-presenter"
        title="App"
        aria-hidden={!isShown}
        tabIndex={isShown ? undefined : -1}
        src={model.address}
        allow={framePermissions}
        style={{ ...frameStyle, ...(isShown ? { zIndex: model.zIndex } : hiddenStyle) }}
      />
    );
  },
);
