/** For the few whose browser runs no scripts: the page can be read, but nothing on it would answer. */
export function ScriptNotice() {
  return (
    <noscript>
      <p class="script-notice">Damit es hier weitergeht, schalte bitte JavaScript ein.</p>
    </noscript>
  );
}
