import { ActivityIndicator } from '#ui/feedback/activity-indicator.tsx';
import './message-row.css';

/** Loading sign beside a message that is still being sent. It has a width of its own, so the bubble moves aside. */
export function BubbleLoadingIndicator() {
  return (
    <div className="Mur-BubbleLoadingIndicator">
      <ActivityIndicator size="small" color="accent" />
    </div>
  );
}
