import { useService } from '#core/container/container-context.ts';
import type { MessageDescriptor } from '#core/i18n/message-descriptor.ts';
import { $I18n } from '#core/service-ids.ts';
import { TextBadge } from '#ui/controls/badges.tsx';
import { Flex, FlexCol } from '#ui/layout/box.tsx';
import { cssUrl } from '#ui/media/css-url.ts';
import { Text } from '#ui/text/text.tsx';
import heartsPicture from '../pictures/hearts.svg';
import type { Candidate } from '../voting-loop-service.ts';
import { captionTexts } from './caption-texts.ts';

type CaptionProps = Pick<
  Candidate,
  'gender' | 'age' | 'distance' | 'userInfo' | 'isPotentialMatch' | 'hasAlbumPhotos'
> & { isPremium: boolean };

interface Pronoun {
  readonly word: MessageDescriptor;
  readonly isInterested: MessageDescriptor;
}

const he: Pronoun = { word: captionTexts.he, isInterested: captionTexts.heIsInterested };
const she: Pronoun = { word: captionTexts.she, isInterested: captionTexts.sheIsInterested };
const pronouns: Partial<Record<Candidate['gender'], Pronoun>> = {
  MALE: he,
  NONBINARY_HE: he,
  FEMALE: she,
  NONBINARY_SHE: she,
};

/** Shows what a member may know about a candidate before voting. Only premium members see the nick. */
export function Caption({
  gender,
  age,
  distance,
  userInfo,
  isPotentialMatch,
  hasAlbumPhotos,
  isPremium,
}: CaptionProps) {
  const i18n = useService($I18n);
  const pronoun = pronouns[gender];
  if (!pronoun) return null;
  const badge = hasAlbumPhotos ? captionTexts.profileAndPictures : captionTexts.profile;
  return (
    <div className="PicoraCaption content-is-dark">
      <FlexCol px="minor" pb="minor" alignItems="flex-start">
        <Flex alignItems="center" gap="small">
          <Text type="title" numberOfLines={1}>
            {(isPremium && userInfo?.nick) || i18n.format(pronoun.word)}
          </Text>
          {!isPremium && <TextBadge text={i18n.format(badge).toUpperCase()} colorPreset="accent" />}
        </Flex>
        <Text state="secondary" style={{ whiteSpace: 'pre' }}>
          {age === null ? ' ' : i18n.format(captionTexts.age, { age })}
          {distance !== null && i18n.format(captionTexts.distance, { distance })}
        </Text>
      </FlexCol>
      {isPotentialMatch && (
        <>
          <div className="PicoraHearts" style={{ maskImage: cssUrl(heartsPicture) }} />
          <Flex bg="accent" px="minor" py="tiny">
            <Text bold>{i18n.format(pronoun.isInterested)}</Text>
          </Flex>
        </>
      )}
    </div>
  );
}
