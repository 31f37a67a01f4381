import { defineServiceId } from '#core/container/service-id.ts';
import type { SnackbarService } from './feedback/snackbar-service.ts';

export const $SnackbarService = defineServiceId<SnackbarService>('$SnackbarService');
