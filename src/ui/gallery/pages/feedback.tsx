/*
 * Lays out samples of loading signs, progress rings, cards with buttons and an empty state. The
 * page holds no state: the props are fixed values, and the buttons share one handler that does
 * nothing, so pressing them changes nothing here.
 */
import { ActivityIndicator } from '#ui/feedback/activity-indicator.tsx';
import { CardWithButtons } from '#ui/feedback/card-with-buttons.tsx';
import { CircularProgress } from '#ui/feedback/circular-progress.tsx';
import { EmptyState } from '#ui/feedback/empty-state.tsx';
import { SkeletonPulse } from '#ui/feedback/skeleton-pulse.tsx';
import { IconClose, IconShow } from '#ui/icons/icons.ts';
import { Box, Flex, FlexCol } from '#ui/layout/box.tsx';
import emptyPicture from '#ui/pictures/empty.svg';
import { Text } from '#ui/text/text.tsx';
import { Specimen } from '../specimen.tsx';

/**
 * Stands in wherever a button description takes a click handler. Being defined outside the
 * component, it is the same function on each render.
 */
const nothing = () => undefined;

export default function FeedbackPage() {
  // The list of sizes is marked as constant so that its entries keep their literal types; as plain
  // strings they would not fit a size prop that accepts certain names only. The first ring takes a
  // function as its child and prints the percentage the ring passes to it, so the label follows
  // the ring and does not repeat the 67. The other rings have no label. The last card hides its
  // footer buttons but still passes a primary button description. The indicator without a colour
  // sits on the navigation background to show its default there.
  return (
    <>
      <Specimen title="Loading signs">
        <Flex gap="large" alignItems="center" flexWrap="wrap">
          {(['tiny', 'small', 'medium', 'large'] as const).map(size => (
            <ActivityIndicator key={size} size={size} color="accent" />
          ))}
          <Flex bg="naviBg" p="base" borderRadius="base">
            <ActivityIndicator size="medium" />
          </Flex>
          <Box width={240}>
            <SkeletonPulse>
              <Flex gap="small" alignItems="center">
                <Box size={40} borderRadius="minor" bg="skeleton" />
                <Box flex={1} height={16} borderRadius="tiny" bg="skeleton" />
              </Flex>
            </SkeletonPulse>
          </Box>
        </Flex>
      </Specimen>
      <Specimen title="Progress rings">
        <Flex gap="large" alignItems="center">
          <CircularProgress percentage={67} size={56}>
            {percentage => <Text type="body2">{percentage}%</Text>}
          </CircularProgress>
          <CircularProgress percentage={20} size={40} strokeWidth="thin" fillColor="accent" />
          <CircularProgress percentage={0} size={40} />
        </Flex>
      </Specimen>
      <Specimen title="Cards with buttons">
        <Flex gap="base" flexWrap="wrap" alignItems="flex-start">
          <CardWithButtons
            primaryButton={{ text: 'Profil öffnen', symbol: IconShow, onClick: nothing }}
            secondaryButton={{ text: 'Kein Interesse', symbol: IconClose, onClick: nothing }}
          >
            <Text>Luna möchte sich mit dir unterhalten. Schau dir doch erst mal ihr Profil an.</Text>
          </CardWithButtons>
          <CardWithButtons primaryButton={{ text: 'Los geht’s', size: 'small', onClick: nothing }}>
            <Text>Ein Knopf füllt den ganzen Fuß.</Text>
          </CardWithButtons>
          <CardWithButtons primaryButton={{ text: '', onClick: nothing }} showFooterButtons={false}>
            <Text>Und ohne Knöpfe.</Text>
          </CardWithButtons>
        </Flex>
      </Specimen>
      <Specimen title="Nothing to show">
        <FlexCol height={420} bg="contentLightBg" borderRadius="base">
          <EmptyState
            image={emptyPicture}
            imageWidth={69}
            imageHeight={63}
            title="Du hast alle Spiele ausgeblendet."
            description="Schalte „Spiele“ in den Einstellungen an, um sie wieder zu sehen."
            button={{ text: 'Wieder einblenden', onClick: nothing }}
          />
        </FlexCol>
      </Specimen>
    </>
  );
}
