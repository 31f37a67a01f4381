/** Opens the menu of what one can do with another member. */
export class MacroBoxService {
  /** Otherwise a press on a member opens the profile. */
  mayShowMacroBox(_userId: string): boolean {
    return false;
  }

  mayShowMacroBoxOfNick(_nick: string): boolean {
    return false;
  }

  showMacroBox(_userId: string): void {}

  async showMacroBoxOfNick(_nick: string): Promise<void> {}
}
