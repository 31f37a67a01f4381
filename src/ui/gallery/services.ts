import { observable } from 'mobx';
import { BindingScope } from '#core/container/binding-scope.ts';
import { ServiceContainer } from '#core/container/mv3-container.ts';
import { I18n } from '#core/i18n/i18n.ts';
import { enUS, LocaleId } from '#core/i18n/locale-id.ts';
import { MessageFormatProvider } from '#core/i18n/message-format-provider.ts';
import { SimulatedPhone } from '#core/native/simulated-phone.ts';
import { $Environment, $I18n, $NativeShell } from '#core/service-ids.ts';
import { $KeyboardService, $NativeBackgroundStore } from '#shell/service-ids.ts';
import { SnackbarService } from '#ui/feedback/snackbar-service.ts';
import { $SnackbarService } from '#ui/service-ids.ts';

/** What the components ask for by id, as plain as they need it. The real ones come with the shell. */
export const galleryServices = new ServiceContainer();
const scope = new BindingScope(galleryServices);

/** Pages open and close it in place of a phone. */
export const keyboard = observable({
  showSmileyBox: false,
  smileyOrKeyboardVisible: false,
  smileyBoxRecentlyToggled: false,
  keyboardHeight: 248,
  coveredHeight: 0,
});

scope.bind($NativeShell).toConstant(new SimulatedPhone('web').shell);
scope.bind($KeyboardService).toConstant(keyboard as never);

const formats = new MessageFormatProvider();
const i18n = new I18n(new LocaleId('de'), enUS, formats);
scope.bind($I18n).toConstant(i18n);
scope.bind($Environment).toConstant({ isOspraSidebarOverview: false } as never);
scope.bind($SnackbarService).toConstant(new SnackbarService(formats, i18n));
scope.bind($NativeBackgroundStore).toConstant({ setTopBackground: () => undefined } as never);
