/*
 * Renders one row of the rewards: a picture, a sentence with a link and the points icon, and the
 * requirements below it. The link is built first and handed to the translated sentence as a value,
 * so each language decides where in the sentence it stands.
 */
import { FormattedMessage } from '#core/i18n/formatted-message.tsx';
import { communitySites } from '#shared/deployment.ts';
import { IconMentorPoints } from '#ui/icons/mentor-icons.tsx';
import { Flex, FlexCol } from '#ui/layout/box.tsx';
import { Image } from '#ui/media/image.tsx';
import memberStatusPicture from '#ui/pictures/profile-entries/member-status.svg';
import { Link } from '#ui/text/link.tsx';
import { Text } from '#ui/text/text.tsx';
import { rewardsTexts } from './rewards-texts.ts';

/**
 * The highest reward for mentors. Links to the wiki's start page, because the name of the article changes with the
 * rules.
 */
export function HonoraryMembershipRow() {
  // Replaces the {link} placeholder of the sentence, so the name here must match the one in the
  // texts. The key identifies the element among the parts of the message.
  const link = (
    <Link key="link" to={communitySites.wiki} type="body1" color="accent" bold>
      <FormattedMessage id={rewardsTexts.honoraryMembershipLink} />
    </Link>
  );
  return (
    <Flex gap="minor">
      <Image src={memberStatusPicture} size={32} resizeMode="contain" />
      <FlexCol flex={1} minWidth={0}>
        <Flex alignItems="center" gap="tiny">
          <Text>
            <FormattedMessage id={rewardsTexts.honoraryMembership} values={{ link }} />
          </Text>
          <IconMentorPoints />
        </Flex>
        <Text type="body2" state="secondary">
          <FormattedMessage id={rewardsTexts.honoraryMembershipExplanation} />
        </Text>
      </FlexCol>
    </Flex>
  );
}
