/*
 * Defines the ids of two UI services. The service modules are imported as types only, so this
 * doesn't load them.
 */
import { defineServiceId } from '#core/container/service-id.ts';
import type { SnackbarService } from './feedback/snackbar-service.ts';
import type { SmileyboxService } from './input/smiley-box/smileybox-service.ts';

export const $SnackbarService = defineServiceId<SnackbarService>('$SnackbarService');
export const $SmileyboxService = defineServiceId<SmileyboxService>('$SmileyboxService');
