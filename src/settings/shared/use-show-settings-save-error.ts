/*
 * Returns a function that reports a failed save in a snackbar. The text is translated when the
 * function is called.
 */
import { useService } from '#core/container/container-context.ts';
import { $I18n } from '#core/service-ids.ts';
import { $SnackbarService } from '#ui/service-ids.ts';
import { settingsTexts } from './settings-texts.ts';

export function useShowSettingsSaveError(): () => void {
  const i18n = useService($I18n);
  const snackbars = useService($SnackbarService);
  return () => snackbars.showGenericError(i18n.format(settingsTexts.couldNotSave));
}
