/*
 * Defines the ids under which the container finds the display's services, and the props of
 * MurvelDisplay. The classes are imported as types only, so using an id doesn't load their code.
 */
import { defineServiceId } from '#core/container/service-id.ts';
import type { MurvelDisplayAnimationService } from './murvel-display-animation-service.ts';
import type { MurvelDisplayComponents } from './murvel-display-components.ts';

export interface MurvelDisplayProps {
  readonly id: string;
  readonly numberFormat: 'none' | 'full';
}

/** Provides the components that show a member's Murvel balance. */
export const $MurvelDisplayComponents = defineServiceId<MurvelDisplayComponents>('$MurvelDisplayComponents');
export const $MurvelDisplayAnimationService = defineServiceId<MurvelDisplayAnimationService>(
  '$MurvelDisplayAnimationService',
);
