/*
 * Decides whether the menu may open for a member and opens it as an overlay. The code of the menu
 * is loaded separately and fetched in advance when the browser is idle. Callers ask one of the
 * mayShow methods first, since the show methods don't repeat that check. Opening by nick looks up
 * the id and then takes the same path as opening by id.
 */
import { $UserService } from '#connection/service-ids.ts';
import type { UserService } from '#connection/user/user-service.ts';
import type { ServiceOf } from '#core/container/service-id.ts';
import { isIosPlatform } from '#core/environment/platform.ts';
import { currentPress } from '#core/environment/press.ts';
import { runWhenIdle } from '#core/foundation/timers.ts';
import type { KeyboardService } from '#core/keyboard/keyboard-service.ts';
import { drawsNothing } from '#core/modules/draws-nothing.ts';
import { createLateComponent } from '#core/modules/late-component.tsx';
import { isTextInput } from '#core/native/text-input.ts';
import { $KeyboardService } from '#core/service-ids.ts';
import { $ClientSettingsService } from '#settings/service-ids.ts';
import { OverlayFactory } from '#shell/overlays/overlay-factory.ts';
import type { OverlayHandle } from '#shell/overlays/overlay-handle.tsx';
import type { OverlayService } from '#shell/overlays/overlay-service.ts';
import { $OverlayService } from '#shell/service-ids.ts';
import type { SnackbarService } from '#ui/feedback/snackbar-service.ts';
import { $SnackbarService } from '#ui/service-ids.ts';
import type { MacroBoxProps } from './macro-box.tsx';

/**
 * The dynamic import keeps the menu out of the code that is loaded with this service. Importing
 * just the type of its props above preserves that.
 */
const MacroBox = createLateComponent<MacroBoxProps>(
  async () => (await import('./macro-box.tsx')).MacroBox,
  drawsNothing,
);
/**
 * One shared factory, so that its filter finds the menu that this service has opened.
 */
const macroBox = new OverlayFactory(MacroBox);

/**
 * Ten seconds, passed to runWhenIdle as the limit for the preloading.
 */
const LONGEST_IDLE_WAIT_MS = 10_000;

/** Opens the menu with the actions for another member. */
export class MacroBoxService {
  static readonly inject = [
    $ClientSettingsService,
    $UserService,
    $OverlayService,
    $KeyboardService,
    $SnackbarService,
  ] as const;

  constructor(
    private readonly settings: ServiceOf<typeof $ClientSettingsService>,
    private readonly users: UserService,
    private readonly overlays: OverlayService,
    private readonly keyboard: KeyboardService,
    private readonly snackbars: SnackbarService,
  ) {
    runWhenIdle(MacroBox.preload, LONGEST_IDLE_WAIT_MS);
  }

  /** Whether a press on a member opens the menu. Otherwise it opens the profile. */
  mayShowMacroBox(userId: string): boolean {
    return this.isAvailableOnDevice() && !this.users.isCurrentUser(userId);
  }

  /**
   * Compares nicks directly, which saves looking up the id. The comparison is exact, including
   * upper and lower case.
   */
  mayShowMacroBoxOfNick(nick: string): boolean {
    return this.isAvailableOnDevice() && this.users.currentUser?.nick !== nick;
  }

  isAvailableOnDevice(): boolean {
    return this.settings.macroBoxEnabled;
  }

  /** Does nothing while a menu is open, so a double press opens only one. */
  showMacroBox(userId: string): OverlayHandle | undefined {
    if (this.overlays.findOverlay(macroBox.getFilter())) return undefined;
    // Read before the keyboard is closed, so that the pressed element is known whatever happens to
    // the focus. Text inputs are left out below, because focusing one could open the keyboard
    // again.
    const { activeElement: opener } = document;
    this.keyboard.closeAll();
    // Focuses the pressed element, so that the menu returns the focus to it when it closes.
    if (opener instanceof HTMLElement && !isTextInput(opener)) opener.focus({ preventScroll: true });
    // Just the id is handed over; the menu loads the member's data itself.
    return this.overlays.showOverlay({
      ...macroBox.create({ user: { id: userId } }),
      backgroundType: isIosPlatform() ? 'opaque' : 'transparent',
    });
  }

  async showMacroBoxOfNick(nick: string): Promise<void> {
    // Taken before the await, because the lookup finishes after the handler of the press has
    // returned.
    const press = currentPress();
    const userId = await this.users.getUserIdFromNick(nick);
    // No id means that the nick couldn't be resolved, so the member sees an error and no menu.
    if (userId) press.answer(() => this.showMacroBox(userId));
    else this.snackbars.showGenericError();
  }
}
