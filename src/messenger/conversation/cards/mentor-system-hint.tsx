/** Tells a mentor what to do for the newcomer. */
export function MentorSystemHint(_props: { hasNoMessages: boolean }) {
  return null;
}
