/*
 * Shows the dialog that announces a match and offers to write to the new match or to play on.
 * VotingViewModel opens it as an overlay before the like is sent, and disposes of it if the vote
 * turns out not to count. Both ways out log an analytics event and close the overlay; writing then
 * goes on to a mini chat or to the list of matches.
 */
import { type ReactNode, use } from 'react';
import { useService } from '#core/container/container-context.ts';
import { useOnceShown } from '#core/container/use-once-shown.ts';
import { defineTexts } from '#core/i18n/define-texts.ts';
import { usePressWithService } from '#core/modules/use-service-loader.ts';
import { $FirebaseAnalyticsService, $I18n } from '#core/service-ids.ts';
import { $MessengerMiniChatService } from '#messenger/service-ids.ts';
import { useCloseThisOverlay } from '#shell/overlays/use-close-this-overlay.ts';
import { FlexCol } from '#ui/layout/box.tsx';
import { Spacer } from '#ui/layout/spacer.tsx';
import { Image } from '#ui/media/image.tsx';
import { ModalDialog } from '#ui/overlays/modal.tsx';
import { HeadlineIdContext } from '#ui/overlays/use-dialog.ts';
import { Text } from '#ui/text/text.tsx';
import matchPicture from '../pictures/match.svg';
import type { Candidate } from '../voting-loop-service.ts';

/**
 * The title is in two halves because each is rendered as a Text of its own.
 */
const matchTexts = defineTexts({
  title1: { id: 'PICORA_MATCH_MODAL_TITLE1', de: 'Oh ja,', en: 'Oh yeah,' },
  title2: { id: 'PICORA_MATCH_MODAL_TITLE2', de: 'du hast ein Match!', en: 'you got a match!' },
  subtitle: {
    id: 'PICORA_MATCH_MODAL_SUBTITLE',
    de: 'Schreib deinem neuen Match gleich eine Nachricht, und lernt euch kennen!',
    en: 'Write a message to your new match now and get to know each other!',
  },
  message: { id: 'PICORA_MATCH_MODAL_PRIMARY_BUTTON', de: 'Schreiben', en: 'Message' },
  playOn: { id: 'PICORA_MATCH_MODAL_SECONDARY_BUTTON', de: 'Weiterspielen', en: 'Play on' },
});

interface MatchModalProps {
  /**
   * May be missing, in which case there is no user id to open a conversation with.
   */
  match: Candidate['userInfo'];
  /** Opens the list of matches, where the member can also write to the match. */
  openMatches: () => void;
}

/** Announces a new match. */
export function MatchModal({ match, openMatches }: MatchModalProps) {
  const i18n = useService($I18n);
  const analytics = useService($FirebaseAnalyticsService);
  const withMiniChat = usePressWithService($MessengerMiniChatService);
  const close = useCloseThisOverlay();
  // Joins the parts to one event name, so 'Shown' is logged as MatchDialogue_Shown.
  const report = (happening: string) => analytics.logEvent('Picora_VotingView', `MatchDialogue_${happening}`);
  // Logs the display once, not on every render.
  useOnceShown(() => report('Shown'));

  // The dialog is closed before anything else opens, whichever path follows.
  const write = () => {
    report('Contact');
    close();
    // Without user info the list of matches is the fallback, since the conversation can only be
    // opened by user id.
    if (!match) return openMatches();
    withMiniChat(miniChat => miniChat.openConversationByUserId(match.id));
  };
  // Serves both the secondary button and the cancelling of the dialog, so either one is logged as
  // 'Cancel' and counts as a happy moment. Writing to the match doesn't log that moment.
  const playOn = () => {
    report('Cancel');
    analytics.logHappyMoment('PicoraMatch');
    close();
  };
  return (
    <ModalDialog
      tinyScreen
      alignCenter
      cancelModal={playOn}
      primaryButton={{ text: i18n.format(matchTexts.message), onClick: write }}
      secondaryButton={{ text: i18n.format(matchTexts.playOn), onClick: playOn }}
    >
      <FlexCol alignItems="center">
        <Image src={matchPicture} width={122} height={104} />
        <Spacer size="large" />
        <DialogName>
          <Text type="title">{i18n.format(matchTexts.title1)}</Text>
          <Text type="title">{i18n.format(matchTexts.title2)}</Text>
        </DialogName>
        <Spacer size="xlarge" />
        <Text state="secondary" textAlign="center">
          {i18n.format(matchTexts.subtitle)}
        </Text>
        <Spacer size="xxlarge" />
      </FlexCol>
    </ModalDialog>
  );
}

/**
 * A component of its own because a context is read from the place where the reading component is
 * rendered. Here that is inside ModalDialog; the same call in MatchModal would see only the
 * context from outside the dialog. The id sits on the box around both title lines, so together
 * they form one headline.
 */
function DialogName({ children }: { children: ReactNode }) {
  return (
    <FlexCol id={use(HeadlineIdContext)} alignItems="center">
      {children}
    </FlexCol>
  );
}
