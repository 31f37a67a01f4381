/*
 * Builds the visitors screen from a title bar, banners and a content area. The content area passes
 * through loading and failure until the service knows the visibility status, and then shows a
 * disabled notice, an empty notice or the list. The view can be embedded with its own props, or
 * opened as a separate view that adds the title bar and closes itself. The parts share one view
 * model, and through it the observable service, so a status change swaps the content without a
 * reload.
 */
import { useLogEvent } from '#core/analytics/use-log-event.ts';
import { useService } from '#core/container/container-context.ts';
import { createInjectedComponent, declareProps } from '#core/container/injected-component.tsx';
import { defineTexts } from '#core/i18n/define-texts.ts';
import { screenTitles } from '#core/i18n/screen-titles.ts';
import { createLateComponent } from '#core/modules/late-component.tsx';
import { $I18n, $ScreenService } from '#core/service-ids.ts';
import { $MurvelsPlusComponents } from '#engagement/premium/service-ids.ts';
import { useContentBgAsTopBackground } from '#shell/native/native-background.ts';
import { $NavBarRegistry, $ViewService } from '#shell/service-ids.ts';
import { useAriaLabel } from '#ui/controls/aria-label.ts';
import { AwaitAnswer } from '#ui/feedback/await-answer.tsx';
import { EmptyState } from '#ui/feedback/empty-state.tsx';
import { IconCloseCircular } from '#ui/icons/icons.ts';
import { FlexCol } from '#ui/layout/box.tsx';
import emptyPicture from '#ui/pictures/empty.svg';
import limitPicture from '#ui/pictures/limit.svg';
import { TitleBar } from '#ui/router/title-bar.tsx';
import { ProfileVisitorsList } from './profile-visitors-list.tsx';
import { ProfileVisitorsViewModel } from './profile-visitors-view-model.ts';
import { type ProfileVisitorsViewProps, profileVisitorsViewId } from './service-ids.ts';

/**
 * Each text keeps its id and both languages together, so a new text needs one entry here.
 */
const texts = defineTexts({
  nobodyTitle: {
    id: 'profileVisitors.noVisitors.title',
    de: 'Noch keine Besucher in Sicht!',
    en: 'No visitors in sight yet!',
  },
  nobodyText: {
    id: 'profileVisitors.noVisitors.description',
    de: 'Es hat noch niemand dein Profil besucht.',
    en: 'Nobody has visited your profile.',
  },
  disabledTitle: {
    id: 'profileVisitors.disabled.title',
    de: 'Besucheranzeige deaktiviert',
    en: 'Visitor display disabled',
  },
  disabledText: {
    id: 'profileVisitors.disabled.description',
    de: 'Du hast die Besucheranzeige zuvor in den Privatsphäreeinstellungen deaktiviert. Aktiviere Sie um deine Besucher zu sehen.',
    en: 'You have previously disabled viewing of visitors in your privacy settings. Enable it to see visitors.',
  },
  activate: {
    id: 'profileVisitors.disabled.button.text',
    de: 'Besucheranzeige aktivieren',
    en: 'Activate visitor display',
  },
});

/** The desktop edition isn't advertised at the moment. */
const isOspraBannerSuppressed = true;
const OspraDownloadBanner = createLateComponent(
  async () => (await import('./ospra-download-banner.tsx')).OspraDownloadBanner,
);

/** Lists the members who have looked at the member's profile. */
export const ProfileVisitorsView = createInjectedComponent(
  {
    name: 'ProfileVisitorsView',
    model: ProfileVisitorsViewModel,
    inject: { premium: $MurvelsPlusComponents },
    props: declareProps<ProfileVisitorsViewProps>(),
  },
  function ProfileVisitorsView({ model, premium, showTitlebar, onBack }) {
    // A known status outranks a failure below. If the first query fails and an event then brings
    // the status, hasFailed is still true, but the answer counts as 'known' and the content
    // appears instead of the retry.
    const { service } = model;
    return (
      <FlexCol size="full" bg="contentBg">
        {showTitlebar && <VisitorsTitleBar onBack={onBack} />}
        {model.showsPremiumBanner && <premium.MurvelsPlusBanner alwaysVisibleWithoutMurvelsPlus />}
        {!isOspraBannerSuppressed && <OspraDownloadBanner />}
        <AwaitAnswer
          answer={service.visibilityStatus ? 'known' : service.hasFailed ? 'failed' : 'loading'}
          onRetry={() => service.fetchVisitors()}
        >
          <VisitorsContent view={model} />
        </AwaitAnswer>
      </FlexCol>
    );
  },
);

/**
 * Gets onBack alone from the view's props, and finds out by itself whether a close button is
 * needed.
 */
const VisitorsTitleBar = createInjectedComponent(
  {
    name: 'VisitorsTitleBar',
    inject: { i18n: $I18n, navigation: $NavBarRegistry },
    props: declareProps<Pick<ProfileVisitorsViewProps, 'onBack'>>(),
  },
  function VisitorsTitleBar({ i18n, navigation, onBack }) {
    const logEvent = useLogEvent();
    const closeLabel = useAriaLabel('close');
    // onBack is optional; without it, a press is logged and nothing closes.
    const close = () => {
      logEvent('Visitors_Titlebar', 'Close');
      onBack?.();
    };
    // As a tab of the bottom navigation, the view has nothing to close, so navIcon becomes false
    // and the button is left out.
    const isTab = navigation.viewInsideBottomNav(profileVisitorsViewId);
    return (
      <TitleBar
        title={i18n.format(screenTitles.profileVisitorsTitle)}
        navIcon={!isTab && <IconCloseCircular size="large" onPress={close} ariaLabel={closeLabel} />}
      />
    );
  },
);

/**
 * Expects a known status. With an undefined status and a list that is still empty, it would claim
 * that nobody has visited.
 */
const VisitorsContent = createInjectedComponent(
  {
    name: 'VisitorsContent',
    inject: { i18n: $I18n, screen: $ScreenService },
    props: declareProps<{ view: ProfileVisitorsViewModel }>(),
  },
  function VisitorsContent({ i18n, screen, view }) {
    const { service } = view;
    // Checked before the length, because a disabled display may also come with an empty list, and
    // the member should then read how to enable it and not that nobody came.
    if (service.visibilityStatus === 'DISABLED') {
      // Pressing the button sends the request and leaves this notice in place. It disappears when
      // the service receives another status.
      return (
        <EmptyState
          title={i18n.format(texts.disabledTitle)}
          description={i18n.format(texts.disabledText)}
          button={{ text: i18n.format(texts.activate), onClick: () => service.activateProfileVisitorsFeature() }}
          image={limitPicture}
          imageWidth={84}
          imageHeight={38}
          fullHeight={screen.isStackedLayout}
        />
      );
    }
    // Applies to the blurred status as well: without visitors there is nothing to blur, so the
    // same empty notice appears.
    if (service.visitors.length === 0) {
      return (
        <EmptyState
          title={i18n.format(texts.nobodyTitle)}
          description={i18n.format(texts.nobodyText)}
          image={emptyPicture}
          imageWidth={69}
          imageHeight={63}
          fullHeight={screen.isStackedLayout}
        />
      );
    }
    // Mounted once there is at least one visitor. This matters because the list collects its new
    // ids on mounting: mounted while empty, it would highlight none of the visitors who come
    // later.
    return <ProfileVisitorsList view={view} />;
  },
);

/** The visitors as a view of their own. */
export function ProfileVisitorsMainView() {
  const views = useService($ViewService);
  const i18n = useService($I18n);
  useContentBgAsTopBackground();
  // The region is labelled with the same text that the title bar shows. Going back closes the view
  // under the id it was opened with and tries to open its parent.
  return (
    <FlexCol size="full" ariaRole="region" ariaLabel={i18n.format(screenTitles.profileVisitorsTitle)}>
      <ProfileVisitorsView showTitlebar onBack={() => views.closeViewAndTryOpenParent(profileVisitorsViewId)} />
    </FlexCol>
  );
}
