import { createContext, type ReactNode, use, useLayoutEffect, useMemo, useState } from 'react';
import { createPortal } from 'react-dom';

interface PortalTarget {
  /** The element that shows the content of the portal. Null while there is no content. */
  readonly slot: HTMLElement | null;
  setHasContent(hasContent: boolean): void;
}

const PortalContext = createContext<PortalTarget | undefined>(undefined);

interface PortalHostProps {
  children: (content: { children: ReactNode; portedComponent: ReactNode }) => ReactNode;
  defaultChildren?: ReactNode;
  onPortalStateChange?: (hasContent: boolean) => void;
}

/** Defines where the content of a `Portal` further down the tree is shown. */
export function PortalHost({ children, defaultChildren, onPortalStateChange }: PortalHostProps) {
  const [slot, setSlot] = useState<HTMLElement | null>(null);
  const [hasContent, setHasContent] = useState(false);
  const target = useMemo(() => ({ slot, setHasContent }), [slot]);

  useLayoutEffect(() => {
    if (!hasContent) return;
    onPortalStateChange?.(true);
    return () => onPortalStateChange?.(false);
  }, [hasContent, onPortalStateChange]);

  const portedComponent = hasContent ? <div ref={setSlot} style={{ display: 'contents' }} /> : undefined;
  return <PortalContext value={target}>{children({ children: defaultChildren, portedComponent })}</PortalContext>;
}

function usePortal(): PortalTarget {
  const target = use(PortalContext);
  if (!target) {
    throw new Error(
      'You cannot use Portals without a PortalHost. Please add <PortalHost>...</PortalHost> as a parent to your portal.',
    );
  }
  return target;
}

/** Shows its children in the nearest `PortalHost`. They keep the React contexts of the portal itself. */
export function Portal({ children }: { children: ReactNode }) {
  const { slot, setHasContent } = usePortal();
  const hasContent = children !== null && children !== undefined && children !== false;

  useLayoutEffect(() => {
    setHasContent(hasContent);
    return () => setHasContent(false);
  }, [hasContent, setHasContent]);

  return slot && createPortal(children, slot);
}
