import type { CSSProperties } from 'react';
import type { ServiceOf } from '#core/container/service-id.ts';
import type { $MessageLayoutSettingsService } from '#settings/service-ids.ts';

type Layout = ServiceOf<typeof $MessageLayoutSettingsService>;

/** For the element around messages: it gives their texts the member's size without drawing them again. */
export const messageSizes = ({ fontSizePx, lineHeightPx, messageSpacingPx }: Layout) =>
  ({
    '--fontSize-body1': `${fontSizePx}px`,
    '--lineHeight-body1': `${lineHeightPx}px`,
    '--message-spacing': `${messageSpacingPx}px`,
  }) as CSSProperties;
