/** Shown in browsers without scripts, where the page can be read but not used. */
export function ScriptNotice() {
  return (
    <noscript>
      <p class="script-notice">Damit es hier weitergeht, schalte bitte JavaScript ein.</p>
    </noscript>
  );
}
