/*
 * Renders the card that stands in for the candidates while voting is unavailable, with an ad zone
 * next to it. findLimitCard picks the content from the state of the loop service, and this
 * component formats the texts and connects the button to the shop or the picture upload.
 */
import { createInjectedComponent } from '#core/container/injected-component.tsx';
import { $I18n, $ScreenService } from '#core/service-ids.ts';
import { $ProfilePictureUploadService } from '#profile/service-ids.ts';
import { EmptyState } from '#ui/feedback/empty-state.tsx';
import { Box } from '#ui/layout/box.tsx';
import { $VotingLoopService } from '../service-ids.ts';
import { votingCandidatesEvent } from '../trackers.ts';
import { findLimitCard } from './limit-cards.ts';
import { PicoraAdzone } from './picora-adzone.tsx';

/** Explains why the member can't vote, and what they can do about it. */
export const VotingLimitCard = createInjectedComponent(
  {
    name: 'VotingLimitCard',
    inject: { i18n: $I18n, screen: $ScreenService, votes: $VotingLoopService, uploads: $ProfilePictureUploadService },
  },
  function VotingLimitCard({ i18n, screen, votes, uploads }) {
    const card = findLimitCard(votes);
    if (!card) return null;

    // Handed to the upload service as a callback, so the event is tracked when the service calls
    // it and not when the card's button is pressed.
    const reportUpload = () => votingCandidatesEvent.track('VotingUnavailable_UploadProfileImage');
    // Has one action for each value of leadsTo; a new target on a card needs an entry here.
    const help = {
      shop: () => votes.openShop(),
      upload: () => uploads.selectAndUploadProfilePicture({ onUploadClick: reportUpload }),
    };
    // What remains in picture, the image, its size and the optional background, goes to EmptyState
    // unchanged, so these field names must match its props.
    const { title, description, button, ...picture } = card;
    return (
      <>
        {/* In the single-column layout, the ad is positioned above the card, so that the card stays centred. */}
        <Box position={screen.isStackedLayout ? 'absolute' : undefined} insetX={0} top={0} zIndex={1}>
          <PicoraAdzone />
        </Box>
        <EmptyState
          {...picture}
          title={i18n.format(title)}
          description={i18n.format(description)}
          button={button && { text: i18n.format(button.text), onClick: help[button.leadsTo] }}
        />
      </>
    );
  },
);
