/*
 * Draws the bar of the app drawer, which can be dragged to resize the drawer, and puts two
 * controls on it. The drag and the size button both act on the drawer model passed in by the
 * parent, whereas the switcher reads and changes the active app in the injected viewer. The label
 * and icon of the size button are derived from the drawer's current and previous state, so neither
 * has to be kept in step by hand.
 */
import { createInjectedComponent, declareProps } from '#core/container/injected-component.tsx';
import { defineTexts } from '#core/i18n/define-texts.ts';
import { $FirebaseAnalyticsService, $I18n, $ScreenService } from '#core/service-ids.ts';
import { CurrentUserMurvelDisplay } from '#shell/navigation/feature-components.tsx';
import { useDragGesture } from '#ui/gestures/drag-gesture.ts';
import { IconExpand, IconResize, IconShrink } from '#ui/icons/app-icons.ts';
import { IconChevronLeft, IconChevronRight } from '#ui/icons/icons.ts';
import { Flex } from '#ui/layout/box.tsx';
import { getPressableProps } from '#ui/layout/press.ts';
import { CarouselIndicators } from '#ui/media/carousel/carousel-indicators.tsx';
import { type ColorRecord, isDarkRgb } from '#ui/theme/color.ts';
import { $ChannelAppViewer } from '../service-ids.ts';
import type { ChannelAppDrawerModel } from './channel-app-drawer-model.ts';
import { appDrawerBarHeight } from './drawer-geometry.ts';
import { type AppDrawerState, stateAfterToggle } from './drawer-steps.ts';

/** Labels for screen readers. */
const appDrawerTexts = defineTexts({
  enlarge: { id: 'apps.drawer.enlarge', de: 'App vergrößern', en: 'Enlarge the app' },
  shrink: { id: 'apps.drawer.shrink', de: 'App verkleinern', en: 'Shrink the app' },
  previous: { id: 'apps.drawer.previous', de: 'Vorherige App', en: 'Previous app' },
  next: { id: 'apps.drawer.next', de: 'Nächste App', en: 'Next app' },
});

interface AppDrawerBarProps {
  drawer: ChannelAppDrawerModel;
  /**
   * Also decides between a light and a dark icon, so it must be a color that isDarkRgb can read.
   */
  barColor: string;
  highlightColor: ColorRecord;
}

/** The bar for resizing the drawer and for switching between its apps. */
export const AppDrawerBar = createInjectedComponent(
  {
    name: 'AppDrawerBar',
    inject: { viewer: $ChannelAppViewer, screen: $ScreenService },
    props: declareProps<AppDrawerBarProps>(),
  },
  function AppDrawerBar({ viewer, screen, drawer, barColor, highlightColor }) {
    // Only forwards the gesture: the model gets the offset while the finger moves and the end of
    // the drag when it is released. The bar keeps no position of its own.
    const pull = useDragGesture({
      direction: 'vertical',
      onStart: () => drawer.startDrag(),
      onMove: ({ offset }) => drawer.drag(offset),
      onFinish: end => drawer.finishDrag(end),
    });
    // The press is reported in the capture phase, so the model hears of it before the buttons
    // inside the bar handle the same pointer. Without touchAction "none", the browser could take a
    // vertical drag for scrolling and cancel it.
    return (
      <div {...pull} onPointerDownCapture={() => drawer.motion.press()} style={{ touchAction: 'none' }}>
        <Flex bg={barColor} height={appDrawerBarHeight} position="relative" placeItems="center">
          {screen.isStackedLayout && (
            <Flex position="absolute" left={0} height="full" alignItems="center" pl="small">
              <CurrentUserMurvelDisplay
                type="normal"
                numberFormat="none"
                background="none"
                staticIcon
                firebaseContentType="Chat_AppView"
              />
            </Flex>
          )}
          {viewer.apps.length > 1 && <AppSwitcher highlightColor={highlightColor} />}
          <SizeButton drawer={drawer} barColor={barColor} />
        </Flex>
      </div>
    );
  },
);

/**
 * Rendered only if at least two apps are open, so the active index has a neighbor on one side or
 * the other.
 */
const AppSwitcher = createInjectedComponent(
  {
    name: 'AppSwitcher',
    inject: { analytics: $FirebaseAnalyticsService, i18n: $I18n, viewer: $ChannelAppViewer },
    props: declareProps<{ highlightColor: ColorRecord }>(),
  },
  function AppSwitcher({ analytics, i18n, viewer, highlightColor }) {
    const { apps, activeAppIndex } = viewer;
    // Shared by the arrows and the indicators. Pressing the indicator of the app already shown is
    // neither logged nor passed on.
    const show = (index: number) => {
      if (index === activeAppIndex) return;
      analytics.logEvent('Chat_AppView', 'AppSwitcher_ChangeByClick');
      viewer.setActiveAppIndex(index);
    };
    // The arrows stop at the ends instead of wrapping around. With three apps, the left one is
    // disabled at index 0 and the right one at index 2.
    return (
      <>
        <IconChevronLeft
          ariaLabel={i18n.format(appDrawerTexts.previous)}
          disabled={activeAppIndex === 0}
          onPress={() => show(activeAppIndex - 1)}
        />
        <CarouselIndicators
          items={apps}
          activeIndex={activeAppIndex}
          activeColor={highlightColor}
          animateNewItems
          onClick={(_, index) => show(index)}
        />
        <IconChevronRight
          ariaLabel={i18n.format(appDrawerTexts.next)}
          disabled={activeAppIndex === apps.length - 1}
          onPress={() => show(activeAppIndex + 1)}
        />
      </>
    );
  },
);

/**
 * Placed absolutely at the right edge, so it takes no room from the switcher in the middle of the
 * bar.
 */
const SizeButton = createInjectedComponent(
  {
    name: 'SizeButton',
    inject: { i18n: $I18n },
    props: declareProps<Pick<AppDrawerBarProps, 'drawer' | 'barColor'>>(),
  },
  function SizeButton({ i18n, drawer, barColor }) {
    // The previous state matters because the same size can be reached from above or from below,
    // and the next toggle may differ.
    const { state, previousState } = drawer;
    // Tells screen readers what a press will do. A full drawer can only shrink; from any other
    // state the press counts as growing unless the toggle would minimize the drawer.
    const isGrowing = state !== 'full' && stateAfterToggle(state, previousState) !== 'minimized';
    const Icon = chooseIcon(state, previousState);
    // A dark bar gets a white icon and a light bar a black one, so that the icon stays visible on
    // any channel color.
    const iconColor = isDarkRgb(barColor) ? 'white-transparent-880' : 'black-transparent-880';
    return (
      <Flex
        {...getPressableProps({ pointerCallback: () => drawer.toggle() })}
        ariaLabel={i18n.format(isGrowing ? appDrawerTexts.enlarge : appDrawerTexts.shrink)}
        position="absolute"
        right={0}
        width={56}
        height="full"
        placeItems="center"
      >
        <Icon color={iconColor} />
      </Flex>
    );
  },
);

/**
 * The order of the checks matters: a minimized drawer shows the resize icon even if it was full
 * before.
 */
function chooseIcon(state: AppDrawerState, previousState: AppDrawerState) {
  if (state === 'minimized' || state === 'hidden') return IconResize;
  // A drawer in state "split" shows the shrink icon if it was full before, and otherwise the
  // expand icon.
  return state === 'full' || previousState === 'full' ? IconShrink : IconExpand;
}
