import { memo, useRef } from 'react';
import { $UserDataComponents } from '#connection/service-ids.ts';
import { useService } from '#core/container/container-context.ts';
import { defineTexts } from '#core/i18n/define-texts.ts';
import { $I18n } from '#core/service-ids.ts';
import { UserImage } from '#shell/user-image/user-image.tsx';
import { UserImageType } from '#shell/user-image/user-image-type.ts';
import { genderIcon } from '#shell/user-nick/gender-icon.tsx';
import { NickWithIcons } from '#shell/user-nick/nick-with-icons.tsx';
import { StatusDotSize, TextBadge } from '#ui/controls/badges.tsx';
import { Flex, FlexCol } from '#ui/layout/box.tsx';
import { getPressableProps } from '#ui/layout/press.ts';
import { Ripple } from '#ui/layout/ripple.tsx';
import { Text } from '#ui/text/text.tsx';
import { blurredVisitorNick } from './blurred-visitor-nick.ts';
import type { ProfileVisitor } from './profile-visitors-service.ts';

const texts = defineTexts({ new: { id: 'profileVisitors.entry.newBadge', de: ' NEU ', en: ' NEW ' } });

interface ProfileVisitorsListEntryProps {
  user: ProfileVisitor;
  isNew: boolean;
  blurred: boolean;
  onClick: (user: ProfileVisitor) => void;
}

export const ProfileVisitorsListEntry = memo(function ProfileVisitorsListEntry(props: ProfileVisitorsListEntryProps) {
  const { user, isNew, blurred, onClick } = props;
  const i18n = useService($I18n);
  const { UserOnlineStatusBadge } = useService($UserDataComponents);
  const row = useRef<HTMLDivElement>(null);
  const ageAndCity = [user.age, user.city || null].filter(part => part !== null).join(' · ');
  return (
    <Flex
      innerRef={row}
      {...getPressableProps({ pointerCallback: () => onClick(user) })}
      position="relative"
      px="base"
      pt={18}
      pb={22}
      gap="base"
      hoverBg="listHoverAtom"
    >
      <Ripple containerRef={row} mode="pointer" />
      <UserImage
        type={UserImageType.MESSENGER}
        url={user.profilePicture.urlCustomSizeSquare}
        overlayUrls={user.profilePictureOverlays}
        blurred={blurred}
        onlineBadge={<UserOnlineStatusBadge userId={user.id} size={StatusDotSize.NORMAL} />}
      />
      <FlexCol flex={1} minWidth={0} justifyContent="center" gap="tiny">
        <Flex>
          <NickWithIcons
            user={{ ...user, nick: blurred ? blurredVisitorNick(user.gender, i18n) : user.nick, menteeStatus: 'None' }}
            type="subtitle"
            hideNegativeAuthenticityStates
          />
        </Flex>
        <Flex alignItems="center" gap="tiny">
          {genderIcon(user.gender)}
          <Text state="secondary" numberOfLines={1}>
            {ageAndCity}
          </Text>
        </Flex>
      </FlexCol>
      {isNew && (
        <Flex position="absolute" right="var(--spacing-base)" bottom={22}>
          <TextBadge text={i18n.format(texts.new)} colorPreset="accent" />
        </Flex>
      )}
    </Flex>
  );
});
