import type { CSSProperties } from 'react';
import type { ServiceOf } from '#core/container/service-id.ts';
import type { $MessageLayoutSettingsService } from '#settings/service-ids.ts';

type Layout = ServiceOf<typeof $MessageLayoutSettingsService>;

/**
 * Returns styles for the element around the messages. They apply the chosen text size without rendering the messages
 * again.
 */
export const messageSizes = ({ fontSizePx, lineHeightPx, messageSpacingPx }: Layout) =>
  ({
    '--fontSize-body1': `${fontSizePx}px`,
    '--lineHeight-body1': `${lineHeightPx}px`,
    '--message-spacing': `${messageSpacingPx}px`,
  }) as CSSProperties;
