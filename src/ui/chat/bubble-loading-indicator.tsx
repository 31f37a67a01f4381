import { ActivityIndicator } from '#ui/feedback/activity-indicator.tsx';
import './message-row.css';

/** Makes room for itself beside a message that is on its way. */
export function BubbleLoadingIndicator() {
  return (
    <div className="Mur-BubbleLoadingIndicator">
      <ActivityIndicator size="small" color="accent" />
    </div>
  );
}
