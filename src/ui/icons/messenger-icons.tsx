/*
 * Draws the icons for messages, conversations and images. Related icons share the beginning of
 * their path, `picture` or `bubble`, and append a mark to it. Where a mark or a slash needs room,
 * the outline is left open instead of being covered, as the drawing has no background to hide
 * lines with.
 */
import { createIcon } from './create-icon.tsx';
import { line, solid } from './glyph.tsx';

/**
 * The frame ends at (21, 11.5) on the right and (11.5, 19.5) at the bottom. The open lower right
 * corner is the place for the appended mark.
 */
const picture = 'M21 11.5V6.5a2 2 0 0 0-2-2H5a2 2 0 0 0-2 2v11a2 2 0 0 0 2 2h6.5M3.5 16l4-4 4 4M15 9h.01';
/**
 * A circle of radius 8.5 around (12, 12), interrupted at the lower left by a tail that points to
 * (3.5, 20.5). The middle stays free for a mark.
 */
const bubble = 'M12 3.5a8.5 8.5 0 1 1-4 16L3.5 20.5l1-4.5A8.5 8.5 0 0 1 12 3.5z';

export const IconArchive = createIcon(
  line('M4 4h16a1 1 0 0 1 1 1v3.5H3V5a1 1 0 0 1 1-1zM4.5 8.5V18a2 2 0 0 0 2 2h11a2 2 0 0 0 2-2V8.5M10 13h4'),
  'IconArchive',
);
export const IconRead = createIcon(
  line(
    'M3 10.2L10.8 4.4a2 2 0 0 1 2.4 0L21 10.2V18a2 2 0 0 1-2 2H5a2 2 0 0 1-2-2zM3.5 11l7.3 4.6a2.2 2.2 0 0 0 2.4 0L20.5 11',
  ),
  'IconRead',
);
/**
 * The upper right corner of the envelope is open for the dot. Its circle has a radius of 1, and
 * the line of two units fills it, so it appears as a dot of radius 2.
 */
export const IconUnread = createIcon(
  line(
    'M21 11v6a2 2 0 0 1-2 2H5a2 2 0 0 1-2-2V7a2 2 0 0 1 2-2h9M3.5 7.5l7.2 5.4a2.2 2.2 0 0 0 2.6 0L17 10.2M18.5 5.5a1 1 0 1 0 2 0 1 1 0 1 0-2 0z',
  ),
  'IconUnread',
);
export const IconStar = createIcon(
  solid(
    'M11.33 3.55Q12 2.1 12.67 3.55L14.75 8.03Q15 8.57 15.59 8.65L20.49 9.23Q22.08 9.42 20.91 10.51L17.29 13.87Q16.85 14.28 16.97 14.86L17.92 19.71Q18.23 21.28 16.83 20.5L12.52 18.09Q12 17.8 11.48 18.09L7.17 20.5Q5.77 21.28 6.08 19.71L7.03 14.86Q7.15 14.28 6.71 13.87L3.09 10.51Q1.92 9.42 3.51 9.23L8.41 8.65Q9 8.57 9.25 8.03z',
  ),
  'IconStar',
);
/**
 * The star has two gaps where the slash crosses its outline, as in `IconHide`.
 */
export const IconStartOff = createIcon(
  line('M10.41 6.29L12 3l2.8 5.8 6.4.8-3.87 3.62M17.49 19.2l.21 1.1-5.7-3.1-5.7 3.1L7.5 14 2.8 9.6l4.53-.57M4 4l16 16'),
  'IconStartOff',
);
export const IconForward = createIcon(line('M4 5v14M9 12h12M15.5 6.5L21 12l-5.5 5.5'), 'IconForward');
export const IconReply = createIcon(line('M9 5.5L3.5 11 9 16.5M3.5 11H14a6.5 6.5 0 0 1 6.5 6.5V19'), 'IconReply');
/**
 * The lines of the rear sheet end at the top and left edges of the front sheet, so it looks
 * covered.
 */
export const IconCopy = createIcon(
  line(
    'M10.5 8.5h8a2 2 0 0 1 2 2v8a2 2 0 0 1-2 2h-8a2 2 0 0 1-2-2v-8a2 2 0 0 1 2-2zM15.5 8.5v-3a2 2 0 0 0-2-2h-8a2 2 0 0 0-2 2v8a2 2 0 0 0 2 2h3',
  ),
  'IconCopy',
);
export const IconImageBlock = createIcon(line(`${picture}M15.5 15.5l5 5M20.5 15.5l-5 5`), 'IconImageBlock');
export const IconImagePermit = createIcon(line(`${picture}M14.5 18l2.5 2.5 5-5`), 'IconImagePermit');
export const IconTimer = createIcon(
  line('M20 13.5a8 8 0 1 1-16 0 8 8 0 0 1 16 0zM12 9.5v4l2.5 2M10 2.5h4'),
  'IconTimer',
);
export const IconLock = createIcon(
  line(
    'M6.5 10.5h11a2 2 0 0 1 2 2v6a2 2 0 0 1-2 2h-11a2 2 0 0 1-2-2v-6a2 2 0 0 1 2-2zM8 10.5V7.5a4 4 0 0 1 8 0v3M12 15v1',
  ),
  'IconLock',
);
export const IconArrowDown = createIcon(line('M12 4v16M5.5 13.5L12 20l6.5-6.5'), 'IconArrowDown');
/**
 * The arrow ends at 15.5 to leave space above the bar at 20.5, while the arrow of `IconArrowDown`
 * runs down to 20.
 */
export const IconArrowToBottom = createIcon(line('M12 3.5V15M6.5 10L12 15.5 17.5 10M5 20.5h14'), 'IconArrowToBottom');
export const IconNoInterest = createIcon(line(`${bubble}M9.5 9.5l5 5M14.5 9.5l-5 5`), 'IconNoInterest');
export const IconMiniChat = createIcon(line(`${bubble}M9 10.5v1M15 10.5v1`), 'IconMiniChat');
/** The dot has the colour of the channel behind the mini chat. */
export const IconMiniChatUnread = createIcon(
  <svg viewBox="0 0 24 24" aria-hidden>
    {line(
      'M14 3.700A8.7 8.7 0 0 0 12 3.500a8.5 8.5 0 0 0-7.5 12.500l-1 4.500L8 19.500a8.5 8.5 0 0 0 12.3-9.500M9 10.500v1M15 10.500v1',
    )}
    <circle cx="19" cy="5" r="3.5" fill="var(--mini-chat-highlight-color, currentColor)" />
  </svg>,
  'IconMiniChatUnread',
);
