import type { ReactNode } from 'react';
import { useService } from '#core/container/container-context.ts';
import { defineTexts } from '#core/i18n/define-texts.ts';
import type { MessageDescriptor } from '#core/i18n/message-descriptor.ts';
import { $I18n } from '#core/service-ids.ts';
import { genderIcon } from '#shell/user-nick/gender-icon.tsx';
import { Flex, FlexCol } from '#ui/layout/box.tsx';
import { Image } from '#ui/media/image.tsx';
import interestPicture from '#ui/pictures/profile-entries/hobbies.svg';
import clientPicture from '#ui/pictures/profile-entries/last-channel.svg';
import { Text } from '#ui/text/text.tsx';
import type { Partner } from '../../cache/use-partner.ts';

/** Parts of one sentence. Their leading and trailing spaces matter. */
const texts = defineTexts({
  cityFrom: { id: 'messenger.requestbox.city-from', de: ' aus ', en: ' from ' },
  distanceBefore: { id: 'NEW_CONTACT_DISTANCE_BEFORE', de: ' ist', en: ' is' },
  distance: { id: 'NEW_CONTACT_DISTANCE', de: ' {distance, number} km ', en: ' {distance, number} km ' },
  distanceAfter: { id: 'NEW_CONTACT_DISTANCE_AFTER', de: 'von dir entfernt.', en: 'away from from you.' },
  pronoun: {
    id: 'NEW_CONTACT_ONLINE_MINUTES_PRONOUN',
    de: '{gender, select, male {Er} female {Sie} other {Er}}',
    en: '{gender, select, male {He} female {She} other {He}}',
  },
  onlineBefore: { id: 'NEW_CONTACT_ONLINE_MINUTES_BEFORE', de: 'war bisher', en: 'has been online for' },
  onlineMinutes: { id: 'NEW_CONTACT_ONLINE_MINUTES', de: ' {minutes, number} Min ', en: ' {minutes, number} mins' },
  onlineAfter: { id: 'NEW_CONTACT_ONLINE_MINUTES_AFTER', de: 'online.', en: '.' },
  interest: { id: 'newContact.mentorsystem.interest', de: 'Interesse: ', en: 'Interest: ' },
  latestClient: { id: 'newContact.mentorsystem.latestClient', de: 'Client: ', en: 'Client: ' },
  unknown: { id: 'newContact.mentorsystem.unknown', de: 'unbekannt', en: 'unknown' },
});

const Fact = ({ children }: { children: ReactNode }) => <Text bold>{children}</Text>;

/** Describes a member in two sentences. */
export function RequestBoxFacts({ partner }: { partner: Partner }) {
  const i18n = useService($I18n);
  const { nick, gender, age, city, distance, onlineMinutes } = partner;
  const isFemale = gender === 'FEMALE' || gender === 'NONBINARY_SHE';
  const icon = genderIcon(gender);
  return (
    <Text state="secondary">
      {nick}
      {(icon || Boolean(age)) && (
        <>
          {' ('}
          {icon}
          {age || null})
        </>
      )}
      {city && (
        <>
          {i18n.format(texts.cityFrom)}
          <Fact>{city}</Fact>
        </>
      )}
      {typeof distance === 'number' && distance >= 0 && (
        <>
          {i18n.format(texts.distanceBefore)}
          <Fact>{i18n.format(texts.distance, { distance })}</Fact>
          {i18n.format(texts.distanceAfter)} {i18n.format(texts.pronoun, { gender: isFemale ? 'female' : 'male' })}
        </>
      )}{' '}
      {i18n.format(texts.onlineBefore)}
      <Fact>{i18n.format(texts.onlineMinutes, { minutes: onlineMinutes ?? 0 })}</Fact>
      {i18n.format(texts.onlineAfter)}
    </Text>
  );
}

/** Shows a newcomer's interests and device, as topics for their mentor. */
export function NewcomerFacts({ partner: { interest, latestClient } }: { partner: Partner }) {
  return (
    <Flex mt="large" gap="minor">
      <FactTile picture={interestPicture} label={texts.interest} value={interest} />
      <FactTile picture={clientPicture} label={texts.latestClient} value={latestClient} />
    </Flex>
  );
}

interface FactTileProps {
  picture: string;
  label: MessageDescriptor;
  value: string | null | undefined;
}

function FactTile({ picture, label, value }: FactTileProps) {
  const i18n = useService($I18n);
  return (
    <Flex flex={1} minWidth={0} p="small" gap="small" alignItems="center" bg="contentBg" borderRadius="base">
      <Image src={picture} size={32} />
      <FlexCol minWidth={0}>
        <Text type="body2" bold>
          {i18n.format(label)}
        </Text>
        <Text type="body2" numberOfLines={1}>
          {value || i18n.format(texts.unknown)}
        </Text>
      </FlexCol>
    </Flex>
  );
}
