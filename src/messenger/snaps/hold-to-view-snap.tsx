/*
 * Shows the cover of a snap with its remaining seconds, and turns a press on it into viewing time.
 * A press starts the download, the countdown and the lightbox together, and its end stops the
 * countdown and empties the lightbox. The picture itself isn't drawn here: the lightbox gets the
 * shared ClientSnapState, and the countdown in that state also updates the seconds on the cover.
 */
import { useService } from '#core/container/container-context.ts';
import { namedObserver } from '#core/container/named-observer.ts';
import { defineTexts } from '#core/i18n/define-texts.ts';
import { $I18n, $NativeShell } from '#core/service-ids.ts';
import { Box, FlexCol } from '#ui/layout/box.tsx';
import { clickByKey } from '#ui/layout/press.ts';
import { Spacer } from '#ui/layout/spacer.tsx';
import { Image } from '#ui/media/image.tsx';
import holdPicture from '#ui/pictures/messenger/hold-to-view.svg';
import { Text } from '#ui/text/text.tsx';
import type { SetLightboxSource } from '../conversation/lightbox/lightbox-source.ts';
import { CoveredPicture } from '../pictures/covered-picture.tsx';
import type { ClientSnapState } from './client-snap-state.ts';
import './hold-to-view-snap.css';
import { usePressAndHold } from './press-and-hold.ts';

/**
 * The plural form follows the number: 1 gives "1 second", while 5 and 0 give "5 seconds" and "0
 * seconds".
 */
const texts = defineTexts({
  time: {
    id: 'SNAP_TIME',
    de: '{seconds} {seconds, plural, one {Sekunde} other {Sekunden}}',
    en: '{seconds} {seconds, plural, one {second} other {seconds}}',
  },
  hint: {
    id: 'SNAP_HOLD_TO_VIEW',
    de: 'Klicken und halten,\num das Bild anzuzeigen.',
    en: 'Click and hold\n to view image.',
  },
});

/**
 * SnapDisplay renders this component only while the snap is available and within reach.
 */
interface HoldToViewSnapProps {
  snap: ClientSnapState;
  size: number;
  /** Undefined in a channel, where a press opens the conversation instead. */
  setLightboxSrc?: SetLightboxSource;
}

/** A snap that is visible while it is held. Each second counts, and it disappears after the last one. */
export const HoldToViewSnap = namedObserver<HoldToViewSnapProps>('HoldToViewSnap', ({ snap, size, setLightboxSrc }) => {
  const i18n = useService($I18n);
  const { platform, privacyScreen } = useService($NativeShell);
  // The hold goes on even if the privacy screen can't be switched, and the rejected promise
  // doesn't stay unhandled.
  const ignoreFailure = () => {};

  // The download has to be requested before the countdown starts. It notes the remaining time
  // synchronously, to restore it if the connection fails, and the countdown subtracts its first
  // second at once. In the other order, a snap of 5 seconds would come back with 4.
  const startHold = usePressAndHold({
    onStart() {
      if (platform === 'android') privacyScreen.enable().catch(ignoreFailure);
      setLightboxSrc?.({ type: 'snap', snap });
      snap.maybeDownloadSnap();
      snap.startDecrementTimer();
    },
    // Also runs when the time is used up during a hold: the state becomes unavailable, SnapDisplay
    // replaces this component, and unmounting it ends the hold.
    onEnd() {
      if (platform === 'android') privacyScreen.disable().catch(ignoreFailure);
      snap.stopDecrementTimer();
      setLightboxSrc?.();
    },
  });
  // Without setLightboxSrc a pointer press starts no hold here, and keys are left to clickByKey.
  // With it, the main button or the space bar starts one. Repeated keydown events of a held space
  // bar do no harm, because startHold returns while a hold is running.
  return (
    <Box
      className="Mur-HoldToViewSnap"
      ariaRole="button"
      tabIndex={0}
      onPointerDown={({ originalEvent }) => setLightboxSrc && originalEvent.button === 0 && startHold()}
      onKeyDown={setLightboxSrc ? event => event.key === ' ' && startHold() : clickByKey}
      // otherwise a long press would open the browser's menu
      onSecondaryPress={event => event.preventDefault()}
      data-test-id="snap"
    >
      <CoveredPicture size={size}>
        <FlexCol flex={1} placeItems="center">
          <Image src={holdPicture} width={26} height={19} resizeMode="contain" />
          <Spacer size="small" />
          <Text bold>{i18n.format(texts.time, { seconds: snap.remainingTime ?? 0 })}</Text>
          {setLightboxSrc && (
            <Text state="secondary" mt="small" style={{ whiteSpace: 'pre-line' }}>
              {i18n.format(texts.hint)}
            </Text>
          )}
        </FlexCol>
      </CoveredPicture>
    </Box>
  );
});
