import type { ComponentChildren } from 'preact';
import './dialog-panel.css';

/** The card that holds a dialog's content on a modal's backdrop. A click on it doesn't reach the backdrop. */
export function DialogPanel({
  onClick,
  children,
}: {
  onClick?: (event: MouseEvent) => void;
  children?: ComponentChildren;
}) {
  return (
    <div class="dialog-place">
      {/* biome-ignore lint/a11y/useKeyWithClickEvents: the click is only kept away from the backdrop. */}
      <div
        class="dialog-panel"
        role="dialog"
        onClick={event => {
          event.stopPropagation();
          onClick?.(event);
        }}
      >
        {children}
      </div>
    </div>
  );
}
