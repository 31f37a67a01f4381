/** Opens the menu of what one can do with another member. */
export class MacroBoxService {
  mayShowMacroBoxOfNick(_nick: string): boolean {
    return false;
  }

  async showMacroBoxOfNick(_nick: string): Promise<void> {}
}
