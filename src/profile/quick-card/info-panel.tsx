/*
 * Draws the text part of the quick card: the nick with its icons, then gender, age and
 * relationship status, then a line each for place and interest. Presses on the nick and on the
 * authenticity icon lead to the navigation service, and facts that are missing are left out of the
 * text. The overflow menu is there for other members only.
 */
import { useService } from '#core/container/container-context.ts';
import { $I18n } from '#core/service-ids.ts';
import { genderIcon } from '#shell/user-nick/gender-icon.tsx';
import { NickWithIcons } from '#shell/user-nick/nick-with-icons.tsx';
import { Flex, FlexCol } from '#ui/layout/box.tsx';
import { Text } from '#ui/text/text.tsx';
import { relationshipStatusLabel } from '../entries/choice-labels.ts';
import { $ProfileNavigationService } from '../service-ids.ts';
import { describePlace } from '../view/describe-place.ts';
import { interestText } from './interest-text.ts';
import { QuickWhoisOverflowButton } from './quick-whois-overflow-menu.tsx';
import { useQuickWhoisTracking } from './quick-whois-tracking.ts';
import type { QuickWhoisUser } from './quick-whois-user.ts';

interface InfoPanelProps {
  user: QuickWhoisUser;
  isCurrentUser: boolean;
}

export function InfoPanel({ user, isCurrentUser }: InfoPanelProps) {
  const i18n = useService($I18n);
  const navigation = useService($ProfileNavigationService);
  const track = useQuickWhoisTracking();
  const openProfile = () => {
    track('Nickname_Clicked');
    navigation.showProfile(user.id, 'QuickWhois');
  };
  const openAuthenticity = () => {
    if (isCurrentUser) navigation.showAuthenticityOverview();
    else navigation.showAuthenticityForUser(user);
  };
  // Joins what is known: 34 and "Single" give "34 - Single", and without an age "Single" stands
  // alone, with no dash left over.
  const facts = [user.age, relationshipStatusLabel(i18n, user.relationshipStatus)].filter(Boolean).join(' - ');
  const interest = interestText(user);
  // An unknown interest stays undefined and is filtered out, so no empty line is drawn. Each
  // line's text is also its React key.
  const lines = [describePlace(user, i18n), interest && i18n.format(interest)].filter(Boolean);
  return (
    <FlexCol px="base" py="minor">
      <Flex alignItems="center" justifyContent="space-between">
        <Flex minWidth={0}>
          <NickWithIcons
            user={user}
            type="title"
            hideNegativeAuthenticityStates
            onNickPress={openProfile}
            onAuthenticityIconPress={openAuthenticity}
          />
        </Flex>
        {!isCurrentUser && <QuickWhoisOverflowButton user={user} />}
      </Flex>
      <Flex alignItems="center" gap="tiny" pt="tiny">
        {genderIcon(user.gender)}
        <Text state="tertiary">{facts}</Text>
      </Flex>
      {lines.map(line => (
        <Text key={line} state="tertiary">
          {line}
        </Text>
      ))}
    </FlexCol>
  );
}
