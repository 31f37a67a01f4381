import type { ColorRecord } from '#ui/theme/color.ts';

/** What the chat can give to its apps. */
interface ChannelAppRoom {
  maxWidth: number;
  maxHeight: number;
  /** The part of the height that an app may take while the messages are read. */
  maxSplitViewPercentage: number;
}

interface ChannelAppViewerProps extends ChannelAppRoom {
  backgroundColor: ColorRecord;
  highlightColor: ColorRecord;
}

// The places that a channel's own apps have in its chat. No viewer takes such apps yet, so there is nothing to draw.

export function ChannelAppViewer(_props: ChannelAppViewerProps) {
  return null;
}

/** Keeps the messages clear of the viewer. */
export function ChannelAppViewerBackgroundSpacer(_props: ChannelAppRoom) {
  return null;
}

/** Lies behind the messages. */
export function ChannelBackgroundAppComponent() {
  return null;
}
