import { defineServiceId } from '#core/container/service-id.ts';
import type { MurvelDisplayAnimationService } from './murvel-display-animation-service.ts';
import type { MurvelDisplayComponents } from './murvel-display-components.ts';

export interface MurvelDisplayProps {
  readonly id: string;
  readonly numberFormat: 'none' | 'full';
}

/** Lends what shows how many Murvel a member has. */
export const $MurvelDisplayComponents = defineServiceId<MurvelDisplayComponents>('$MurvelDisplayComponents');
export const $MurvelDisplayAnimationService = defineServiceId<MurvelDisplayAnimationService>(
  '$MurvelDisplayAnimationService',
);
