import type { ComponentChildren } from 'preact';
import './dialog-panel.css';
import { Text } from './text.tsx';

interface DialogPanelProps {
  title: string;
  titleType?: 'headline' | 'title';
  children?: ComponentChildren;
}

/** The card with a dialog's content on top of a modal's backdrop. Clicks on it don't reach the backdrop. */
export function DialogPanel({ title, titleType = 'headline', children }: DialogPanelProps) {
  return (
    <div class="dialog-place">
      {/* biome-ignore lint/a11y/useKeyWithClickEvents: the handler only stops the click from reaching the backdrop. */}
      <div class="dialog-panel" role="dialog" aria-modal aria-label={title} onClick={event => event.stopPropagation()}>
        <Text as="h2" type={titleType}>
          {title}
        </Text>
        {children}
      </div>
    </div>
  );
}
