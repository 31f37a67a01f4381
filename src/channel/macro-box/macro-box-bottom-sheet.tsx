/*
 * Shows the macro box as a sheet at the bottom of the screen, with room for an ad above it. An
 * OverlayMotion, kept in a ref, moves the sheet in, follows the finger and moves it out; the
 * overlay is removed through the callback given to its leave method. There are two ways out:
 * close, for presses and the dialog, and the end of a drag, which leaves at the finger's speed.
 * Keyboard height and screen orientation decide padding, minimum height and whether ads appear.
 */
import { use, useLayoutEffect, useRef } from 'react';
import { createInjectedComponent, declareProps } from '#core/container/injected-component.tsx';
import { isIosPlatform } from '#core/environment/platform.ts';
import { blurActiveElement } from '#core/native/blur-active-element.ts';
import { $KeyboardService, $ScreenService } from '#core/service-ids.ts';
import { $AdsService } from '#engagement/ads/service-ids.ts';
import { LayerHeightContext } from '#shell/overlays/layer-heights.ts';
import { OverlayMotion, overlayMotions } from '#shell/overlays/overlay-motion.ts';
import { useCloseThisOverlay } from '#shell/overlays/use-close-this-overlay.ts';
import { $ViewService } from '#shell/service-ids.ts';
import { useDragGesture } from '#ui/gestures/drag-gesture.ts';
import { ArrivalCover } from '#ui/layout/arrival-cover.tsx';
import { FlexCol } from '#ui/layout/box.tsx';
import { HeadlineIdContext, useDialog } from '#ui/overlays/use-dialog.ts';
import { $ActiveChannelService, channelViewId } from '../service-ids.ts';
import { type CloseMacroBox, MacroBoxContent } from './macro-box-content.tsx';
import type { MacroBoxMember } from './macro-box-user.ts';

/** How far the finger has to pull the sheet down to close it, in px. The sheet moves half as far. */
const CLOSING_DISTANCE = 92;
/**
 * Upper limit for the slide out after a drag, so that a slow finger doesn't make it drag on.
 */
const LONGEST_THROW_MS = 200;
/** Minimum height above a keyboard, in px. Enough for the member's name and the input. */
const MIN_HEIGHT_TO_WRITE = 128;

const { slide } = overlayMotions;

/** The menu on a phone. It slides in from below and can be pulled down to close it. */
export const MacroBoxBottomSheet = createInjectedComponent(
  {
    name: 'MacroBoxBottomSheet',
    inject: {
      active: $ActiveChannelService,
      ads: $AdsService,
      keyboard: $KeyboardService,
      screen: $ScreenService,
      views: $ViewService,
    },
    props: declareProps<MacroBoxMember>(),
  },
  function MacroBoxBottomSheet({ active, ads, keyboard, screen, views, ...member }) {
    // Writing needs both to be exactly true. While either is undefined, the content is told that
    // the member may not write.
    const { canReceiveMessages, isAllowedByContactFilter } = member.user;
    const removeOverlay = useCloseThisOverlay();
    const zIndex = use(LayerHeightContext);
    const motion = useRef<OverlayMotion>(null);
    // Called without options, it leaves the nick list as it is. The overlay is removed in the
    // callback of leave, because removing it right away would cut off the motion.
    const close: CloseMacroBox = ({ closesNickList } = { closesNickList: false }) => {
      sheet.current!.inert = true; // ignores a second press, which would run the action again
      motion.current?.leave(() => {
        removeOverlay();
        if (closesNickList) views.openView(channelViewId.with(state => state.closeNickList()));
      });
    };
    const { headlineId, dialogProps } = useDialog(close);
    // The close function above uses this ref although it is declared later. That works as long as
    // close isn't called before this line has run.
    const { innerRef: sheet } = dialogProps;

    // A layout effect runs before the browser paints, so the sheet isn't seen at its final place
    // before it slides in. The cleanup belongs to the motion created in the same run.
    useLayoutEffect(() => {
      motion.current = new OverlayMotion(sheet.current!, slide);
      motion.current.enter();
      return motion.current.dispose;
    }, [sheet]);

    const drag = useDragGesture({
      direction: 'vertical',
      onStart: () => motion.current?.grab(),
      onMove: ({ offset }) => motion.current?.drag(offset / 2),
      onFinish: ({ speed, isCancel }) => {
        const { offset } = motion.current!;
        // A cancelled gesture returns the sheet however far it was moved. An offset of exactly 92
        // still springs back.
        if (isCancel || offset <= CLOSING_DISTANCE) return motion.current?.springBack();
        const { offsetHeight } = sheet.current!;
        // The remaining way divided by the finger's speed, so the sheet keeps its pace. With a
        // height of 400, an offset of 100 and a speed of 3, it takes 100 ms; a speed of 1 would
        // give 300 and is cut to 200. A speed of 0 gives Infinity, which is cut to 200 as well.
        const duration = Math.min((offsetHeight - offset) / speed, LONGEST_THROW_MS);
        // Goes straight to removeOverlay instead of through close, so a drag never closes the nick
        // list. The duration comes after the spread to replace the one from slide.
        motion.current?.leave(removeOverlay, { ...slide.leave(sheet.current!), duration });
      },
    });

    // Used twice below: as padding that lifts the content above the keyboard, and in the minimum
    // height. With 300 px covered, the sheet is at least 428 px high.
    const { coveredHeight } = keyboard;
    const { Adzone, NativeAdzone } = ads;
    // On iOS, a dark backdrop lies between the menu and the chat.
    const isOnDark = isIosPlatform() || active.activeChannel?.colorMode === 'dark';
    // In landscape, neither kind of ad is shown, which leaves the little height to the menu.
    const hasNativeAd = ads.areNativeAdsVisible && !screen.isLandscape;
    const hasWebAd = ads.areWebAdsVisible && !screen.isLandscape;
    // The area above the sheet closes the menu when pressed. Its handler calls close without
    // arguments, so that no press event is taken for the options.
    return (
      <div className={hasNativeAd || hasWebAd ? 'MacroBoxLayer withAd' : 'MacroBoxLayer'} style={{ zIndex }}>
        <FlexCol
          onPress={() => close()}
          className={isOnDark ? 'content-is-dark' : 'content-is-light'}
          flex={1}
          minHeight={0}
          placeItems="center"
        >
          {hasNativeAd && NativeAdzone && <NativeAdzone bannerId="Mv3MacrosheetBanner" adVisible />}
          {hasWebAd && Adzone && <Adzone place="macrosheet" />}
        </FlexCol>
        <HeadlineIdContext value={headlineId}>
          <FlexCol
            {...dialogProps}
            className="MacroBoxSheet"
            bg="contentBg"
            flexShrink={0}
            minHeight={keyboard.smileyOrKeyboardVisible ? coveredHeight + MIN_HEIGHT_TO_WRITE : undefined}
            pb={coveredHeight}
            overflow="hidden"
          >
            <MacroBoxContent
              {...member}
              close={close}
              isLow={screen.isLandscape}
              mayWrite={canReceiveMessages === true && isAllowedByContactFilter === true}
              grip={{ ...drag, onPointerDownCapture: blurActiveElement, style: { touchAction: 'none' } }}
            />
          </FlexCol>
        </HeadlineIdContext>
        <ArrivalCover />
      </div>
    );
  },
);
