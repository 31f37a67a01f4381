import { observable } from 'mobx';
import { BindingScope } from '#core/container/binding-scope.ts';
import { ServiceContainer } from '#core/container/mv3-container.ts';
import { SimulatedPhone } from '#core/native/simulated-phone.ts';
import { $NativeShell } from '#core/service-ids.ts';
import { $KeyboardService } from '#shell/service-ids.ts';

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
