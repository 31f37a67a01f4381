import { type CSSProperties, useState } from 'react';
import { useLogEvent } from '#core/analytics/use-log-event.ts';
import { createInjectedComponent, declareProps } from '#core/container/injected-component.tsx';
import { defineTexts } from '#core/i18n/define-texts.ts';
import { usePressWithService } from '#core/modules/use-service-loader.ts';
import { $I18n } from '#core/service-ids.ts';
import { UserImage } from '#shell/user-image/user-image.tsx';
import { UserImageType } from '#shell/user-image/user-image-type.ts';
import { IconCheckmark, IconClose } from '#ui/icons/icons.ts';
import { Box } from '#ui/layout/box.tsx';
import { getPressableProps } from '#ui/layout/press.ts';
import { Image } from '#ui/media/image.tsx';
import partyPicture from '#ui/pictures/party.svg';
import { Text } from '#ui/text/text.tsx';
import { $ProfileNavigationService } from '../../service-ids.ts';
import { $FriendRequestsService, type ReceivedFriendRequestProps } from '../service-ids.ts';
import { MemberLine } from './member-line.tsx';
import './received-friend-request.css';

const texts = defineTexts({
  request: {
    id: 'friendrequests.received.subtext',
    de: 'möchte mit dir befreundet sein.',
    en: 'would like to be your friend.',
  },
  confirm: { id: 'friendrequests.received.confirm', de: 'BESTÄTIGEN', en: 'CONFIRM' },
  decline: { id: 'friendrequests.received.decline', de: 'Ablehnen', en: 'Decline' },
  acceptedTitle: {
    id: 'friendrequests.accepted.title',
    de: 'Auf eure Freundschaft!',
    en: "Here's to your friendship!",
  },
  acceptedText: {
    id: 'friendrequests.accepted.subtext',
    de: '{nick} und du seid jetzt befreundet.',
    en: '{nick} and you are now befriended.',
  },
});

const red = 'rgb(251, 106, 142)';
const orange = 'rgb(251, 176, 106)';
const grey = 'rgba(255, 255, 255, 0.6)';

/** For each piece: size, colour, left offset and fall height in px, and its delay in ms. */
const confetti = [
  [6, red, 15, 33, 250],
  [9, orange, 36, 62, 50],
  [9, grey, 70, 52, 250],
  [6, orange, 83, 25, 400],
  [9, red, 122, 10, 400],
  [9, red, 202, 56, 50],
  [6, grey, 206, 21, 400],
  [6, grey, 250, 81, 250],
  [9, orange, 258, 32, 50],
] as const;
const confettiWait = 250;

/** A card with a received friend request. Celebrates the friendship when it is accepted. */
export const ReceivedFriendRequest = createInjectedComponent(
  {
    name: 'ReceivedFriendRequest',
    inject: { i18n: $I18n, friendRequests: $FriendRequestsService },
    props: declareProps<ReceivedFriendRequestProps>(),
  },
  function ReceivedFriendRequest({ i18n, friendRequests, ...props }) {
    const { user, isAccepted, onAccepted, onAcceptError, onDeclined, hideDeclineButton } = props;
    const [wasAccepted] = useState(isAccepted);
    const logEvent = useLogEvent();
    const withProfiles = usePressWithService($ProfileNavigationService);

    const showSender = () => {
      logEvent('Contacts_Friendrequests', 'ReceivedRequest_ProfileOpened');
      withProfiles(profiles => profiles.showProfileForUser(user));
    };
    const accept = async () => {
      logEvent('Contacts_Friendrequests', 'ReceivedRequest_Accepted');
      onAccepted?.();
      if (!(await friendRequests.acceptFriendRequest(user.id))) onAcceptError?.();
    };
    const decline = () => {
      logEvent('Contacts_Friendrequests', 'ReceivedRequest_Denied');
      onDeclined?.();
      friendRequests.declineFriendRequest(user.id);
    };

    const states = `${wasAccepted ? ' wasAccepted' : ''}${isAccepted ? ' accepted' : ''}`;
    return (
      <Box className={`FriendRequestCard${states}`} bg="contentLightBg" borderRadius="large" shadow="Shadow2">
        <div className="surface">
          {!wasAccepted && <div className="reveal" />}
          {confetti.map(([size, color, left, target, delay]) => (
            <div
              key={left}
              className="confetti"
              style={
                {
                  width: size,
                  height: size,
                  left,
                  background: color,
                  '--target': `${target}px`,
                  '--delay': `${confettiWait + delay}ms`,
                } as CSSProperties
              }
            />
          ))}
        </div>
        <div className="request" aria-hidden={isAccepted}>
          <MemberLine user={user} type="title" />
          <Text state="secondary">{i18n.format(texts.request)}</Text>
        </div>
        <Box
          className="face"
          {...getPressableProps({ pointerCallback: showSender, disabled: isAccepted })}
          ariaLabel={user.nick}
        >
          <UserImage
            type={UserImageType.RECEIVED_FRIEND_REQUEST}
            url={user.profilePicture.urlCustomSizeSquare}
            overlayUrls={user.profilePictureOverlays}
            shadow
          />
        </Box>
        {!wasAccepted && (
          <div className="answers" inert={isAccepted}>
            {!hideDeclineButton && (
              <button type="button" className="decline" aria-label={i18n.format(texts.decline)} onClick={decline}>
                <IconClose size="large" />
              </button>
            )}
            <button type="button" className="confirm content-is-dark" disabled={isAccepted} onClick={accept}>
              <IconCheckmark size="large" active />
              <Text bold>{i18n.format(texts.confirm)}</Text>
            </button>
          </div>
        )}
        <div className="celebration content-is-dark" aria-hidden={!isAccepted}>
          <Image src={partyPicture} width={91} height={38} resizeMode="contain" />
          <Text type="title">{i18n.format(texts.acceptedTitle)}</Text>
          <Text>{i18n.format(texts.acceptedText, { nick: user.nick })}</Text>
        </div>
      </Box>
    );
  },
);
