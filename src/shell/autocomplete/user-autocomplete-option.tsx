import { $UserDataComponents } from '#connection/service-ids.ts';
import { useService } from '#core/container/container-context.ts';
import { UserImage } from '#shell/user-image/user-image.tsx';
import { UserImageType } from '#shell/user-image/user-image-type.ts';
import { StatusDotSize } from '#ui/controls/badges.tsx';
import { Spacer } from '#ui/layout/spacer.tsx';
import type { UserMentionOption } from './autocomplete-options.ts';
import { HighlightedPrefixText } from './highlighted-prefix-text.tsx';

export function UserAutocompleteOption({ option, query }: { option: UserMentionOption; query?: string }) {
  const { UserOnlineStatusBadge } = useService($UserDataComponents);
  const { id, nick } = option.user;
  return (
    <>
      <UserImage
        userId={id}
        type={UserImageType.NICKLIST}
        onlineBadge={<UserOnlineStatusBadge userId={id} size={StatusDotSize.SMALL} />}
      />
      <Spacer size="minor" />
      <HighlightedPrefixText text={nick} highlightedPrefix={query} />
    </>
  );
}
