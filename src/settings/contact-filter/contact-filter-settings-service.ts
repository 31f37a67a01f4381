/** Keeps who may write to the member. */
export class ContactFilterSettingsService {
  /** Asked for when a view that shows it opens. */
  loadContactFilterSettings(): void {}
}
