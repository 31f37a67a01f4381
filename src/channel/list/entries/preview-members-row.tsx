/*
 * Turns the friends, watchlist and other members of a channel into one line of profile pictures.
 * Members without a picture are dropped first, then the lists left empty.
 */
import { onlyRecords } from '#core/foundation/lists.ts';
import { UserImageType } from '#shell/user-image/user-image-type.ts';
import { UserImageView } from '#ui/media/user-image-view.tsx';
import type { ChannelGroup } from './channel-records.ts';

type PreviewMembers = ChannelGroup['previewMembers'];

/** Pictures of members in the channel, friends first. Those that don't fit into the line are hidden. */
export function PreviewMembersRow({ members }: { members: PreviewMembers }) {
  // The order of this array is the order on screen.
  const lists = [members.friends, members.watchlist, members.others]
    .map(list => onlyRecords(list).filter(({ profilePicture }) => profilePicture))
    .filter(list => list.length > 0);
  if (lists.length === 0) return null;
  // The index restarts with each list, so the first picture of every remaining list gets the
  // `first` class.
  return (
    <div className="PreviewMembers">
      {lists.map(list =>
        list.map(({ id, profilePicture }, index) => (
          <span key={id} className={index === 0 ? 'first' : undefined}>
            <UserImageView type={UserImageType.NICKLIST} url={profilePicture.urlCustomSizeSquare} shadow />
          </span>
        )),
      )}
    </div>
  );
}
