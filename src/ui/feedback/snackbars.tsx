import { createContext, type ReactNode, use, useCallback, useEffect, useState } from 'react';
import { useService } from '#core/container/container-context.ts';
import { ErrorBoundary } from '#core/failures/error-boundary.tsx';
import { makeRandomId } from '#core/foundation/make-random-id.ts';
import { $Environment } from '#core/service-ids.ts';
import { FlexCol } from '#ui/layout/box.tsx';
import { $SnackbarService } from '#ui/service-ids.ts';
import { ZIndexLayer } from '#ui/theme/tokens.ts';
import { MissingContent } from './missing-content.tsx';
import { Snackbar } from './snackbar.tsx';
import {
  addSnackbar,
  closeSnackbar,
  defaultSnackbarLifetime,
  removeSnackbar,
  type SnackbarQueue,
} from './snackbar-queue.ts';
import type { SnackbarData, SnackbarHandle } from './snackbar-service.ts';

/** Puts a snackbar into the queue. Without a lifetime it stays until its handle closes it. */
type QueueSnackbar = (data: SnackbarData, lifeTime?: number) => SnackbarHandle;

const SnackbarContext = createContext<QueueSnackbar>(() => ({ close: () => undefined }));

/** Shows a message for four seconds. */
export function useShowSnackbar() {
  const queueSnackbar = use(SnackbarContext);
  return useCallback((data: SnackbarData) => void queueSnackbar(data, defaultSnackbarLifetime), [queueSnackbar]);
}

/** Shows a message until its button is pressed or the returned handle closes it. */
export function useShowCustomSnackbar() {
  const queueSnackbar = use(SnackbarContext);
  return useCallback(
    (data: Omit<SnackbarData, 'type'> & { type?: string }) =>
      queueSnackbar({ ...data, type: data.type ?? makeRandomId('snackbar') }),
    [queueSnackbar],
  );
}

interface SnackbarProviderProps {
  isStackedLayout: boolean;
  /** Empty space below the snackbar, in px. */
  bottomSpacing: number;
  children: ReactNode;
}

/** Shows the messages of all services and components on top of its children, one at a time. */
export function Mv3SnackbarProvider(props: SnackbarProviderProps) {
  const { isOspraSidebarOverview } = useService($Environment);
  return isOspraSidebarOverview ? props.children : <SnackbarQueueProvider {...props} />;
}

function SnackbarQueueProvider({ isStackedLayout, bottomSpacing, children }: SnackbarProviderProps) {
  const [queue, setQueue] = useState<SnackbarQueue>([]);
  const queueSnackbar = useCallback<QueueSnackbar>(({ text, subtext, button, ...data }, lifeTime) => {
    const id = makeRandomId('snackbar');
    const snackbar = {
      ...data,
      id,
      key: id,
      lifeTime,
      text: resolveText(text),
      subtext: resolveText(subtext),
      button: button && { ...button, text: resolveText(button.text) },
    };
    setQueue(current => addSnackbar(current, snackbar));
    return { close: () => setQueue(current => closeSnackbar(current, id)) };
  }, []);

  const [shown] = queue;
  const finish = () => setQueue(current => removeSnackbar(current, shown!.id));
  return (
    <SnackbarContext value={queueSnackbar}>
      <FlexCol position="absolute" inset="none">
        <SnackbarPresenter />
        {children}
        {shown && (
          <div
            className={`Mur-SnackbarPlace${isStackedLayout ? ' stacked' : ''}`}
            style={{ marginBottom: bottomSpacing, zIndex: ZIndexLayer.ABOVE_MODAL }}
          >
            <ErrorBoundary key={shown.key} name="Snackbar" fallback={() => <MissingContent onShown={finish} />}>
              <Snackbar
                snackbar={shown}
                onExpired={() => setQueue(current => closeSnackbar(current, shown.id))}
                onFinished={finish}
              />
            </ErrorBoundary>
          </div>
        )}
      </FlexCol>
    </SnackbarContext>
  );
}

const resolveText = <T,>(text: T | (() => string)) =>
  typeof text === 'function' ? (text as () => string)() : (text as Exclude<T, () => string>);

/**
 * Passes the messages of `SnackbarService` on to the queue. Rendered before the provider's children, so that their
 * first messages aren't missed.
 */
function SnackbarPresenter() {
  const snackbars = useService($SnackbarService);
  const queueSnackbar = use(SnackbarContext);
  useEffect(() => {
    const listener = snackbars.onSnackbar.sub((data, keepHandle) => {
      const handle = queueSnackbar(data, keepHandle ? undefined : defaultSnackbarLifetime);
      keepHandle?.(handle);
    });
    return listener.dispose;
  }, [snackbars, queueSnackbar]);
  return null;
}
