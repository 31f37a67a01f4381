/*
 * Holds which profile or sub-view is open, and converts it to and from the persisted view state.
 * The user id travels as the first path item, the sub-view by its name, and the opening options
 * beside it in the state. Changes return a new instance.
 */
import type { PersistedViewState, ViewState } from '#core/modules/view-config.ts';

/** The screens that the profile view can show instead of a profile. */
export const ProfileSubView = { edit: 0 } as const;
export type ProfileSubView = (typeof ProfileSubView)[keyof typeof ProfileSubView];

export interface ProfileOpening {
  readonly initialTab?: string | undefined;
  readonly initialRoute?: string | undefined;
  /** True if the member was found by an earlier nick. */
  readonly showNickSwitchIcon?: boolean | undefined;
}

/** The open profile, and how it was opened. Immutable. */
export class ProfileViewParams implements ViewState {
  constructor(
    readonly userId?: string,
    readonly shownSubView?: ProfileSubView,
    readonly opening: ProfileOpening = {},
  ) {}

  static fromPersistedViewState({ pathItems: [userId], state }: PersistedViewState): ProfileViewParams {
    const { subview, initialTab, initialRoute, showNickSwitchIcon } = toRecord(state);
    // Accepts the name as the state itself or in its "subview" field. The fallbacks need "??",
    // because the edit sub-view is 0 and "||" would skip it. Without either name or user id, the
    // editor is shown.
    const shownSubView = subViewNamed(state) ?? subViewNamed(subview) ?? (userId ? undefined : ProfileSubView.edit);
    return new ProfileViewParams(userId, shownSubView, { initialTab, initialRoute, showNickSwitchIcon });
  }

  persist(): PersistedViewState {
    // Saves the name, not the number. Without a sub-view no name matches, and the field stays
    // undefined.
    const subview = Object.keys(ProfileSubView).find(name => subViewNamed(name) === this.shownSubView);
    return { pathItems: this.userId ? [this.userId] : [], state: { subview, ...this.opening } };
  }

  showProfile(userId: string, opening?: ProfileOpening): ProfileViewParams {
    return new ProfileViewParams(userId, undefined, opening);
  }

  editProfile(): ProfileViewParams {
    return new ProfileViewParams(undefined, ProfileSubView.edit);
  }
}

const toRecord = (state: unknown) =>
  (typeof state === 'object' && state !== null ? state : {}) as ProfileOpening & { readonly subview?: unknown };

/**
 * Accepts own keys only, or "toString" would yield a function inherited from Object.prototype.
 */
const subViewNamed = (name: unknown): ProfileSubView | undefined =>
  typeof name === 'string' && Object.hasOwn(ProfileSubView, name)
    ? ProfileSubView[name as keyof typeof ProfileSubView]
    : undefined;
