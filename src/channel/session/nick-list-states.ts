import { action, observable } from 'mobx';
import type { NicklistIconFragment } from '#connection/operations/fragments/channels.generated.ts';
import type { NicklistColor } from '#connection/schema.generated.ts';

/** The icons and the colour of a nick in the list. Replaced with every change. */
export interface NicklistState {
  readonly iconsByType: Readonly<Record<NicklistIconFragment['listType'], readonly NicklistIconFragment[]>>;
  readonly color: NicklistColor;
}

interface AddedIcons {
  readonly user: { readonly id: string };
  readonly iconsToAdd: readonly NicklistIconFragment[];
  readonly nicklistColor: NicklistColor | null;
}

const plainState: NicklistState = { iconsByType: { PREFIX: [], SUFFIX: [] }, color: 'Default' };

/** Stores the icons and colours of all nicks in a channel. */
export class NicklistStateStore {
  /** By user id. */
  readonly nicklistStateMap = observable.map<string, NicklistState>([], { deep: false });

  /** Adds the icons of several members in a single update. */
  @action('Add nick list icons')
  addIcons(participants: readonly AddedIcons[]): void {
    for (const { user, iconsToAdd, nicklistColor } of participants) {
      this.updateNicklistState(user.id, iconsToAdd, nicklistColor);
    }
  }

  @action('Update nick list state')
  updateNicklistState(userId: string, icons: readonly NicklistIconFragment[], color: NicklistColor | null): void {
    const before = this.nicklistStateMap.get(userId) ?? plainState;
    const after = icons.reduce(withIcon, before);
    this.nicklistStateMap.set(userId, { ...after, color: color || before.color });
  }

  @action('Remove nick list icon')
  removeIcon(userId: string, iconName: string): void {
    const state = this.nicklistStateMap.get(userId);
    if (state) this.nicklistStateMap.set(userId, withoutIcon(state, iconName));
  }

  @action('Clear nick list state')
  clearNicklistState(userId: string): void {
    this.nicklistStateMap.delete(userId);
  }
}

/** Adds an icon. If it is already there, even on the other side of the nick, it is moved. */
function withIcon(state: NicklistState, icon: NicklistIconFragment): NicklistState {
  const { color, iconsByType } = withoutIcon(state, icon.iconName);
  const side = iconsByType[icon.listType];
  return { color, iconsByType: { ...iconsByType, [icon.listType]: insertAtOrAppend(side, icon, icon.index) } };
}

function withoutIcon({ color, iconsByType: { PREFIX, SUFFIX } }: NicklistState, iconName: string): NicklistState {
  const isOther = (icon: NicklistIconFragment) => icon.iconName !== iconName;
  return { color, iconsByType: { PREFIX: PREFIX.filter(isOther), SUFFIX: SUFFIX.filter(isOther) } };
}

const insertAtOrAppend = <T>(list: readonly T[], item: T, index: number | null): readonly T[] =>
  list.toSpliced(index ?? list.length, 0, item);
