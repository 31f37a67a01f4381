import { $UserService } from '#connection/service-ids.ts';
import { createInjectedComponent } from '#core/container/injected-component.tsx';
import { createLazyServiceComponent } from '#core/modules/load-service.tsx';
import { $I18n } from '#core/service-ids.ts';
import { $MurvelsPlusComponents } from '#engagement/premium/service-ids.ts';
import { $ProfileVisitorsPanelService } from '#profile/visitors/service-ids.ts';
import { IconPlus } from '#ui/icons/icons.ts';
import { FlexCol } from '#ui/layout/box.tsx';
import { messengerNavigation } from '../screens/messenger-router.ts';
import { conversationListTexts } from './conversation-list-texts.ts';
import { newConversationTrace, overviewTitlebarEvent } from './overview-events.ts';
import { OverviewMessengerList } from './overview-messenger-list.tsx';
import { OverviewOverflowMenuButton } from './overview-overflow-menu.tsx';
import { useOpenConversationTracked } from './use-open-conversation-tracked.ts';

const MurvelsPlusBanner = createLazyServiceComponent({
  service: $MurvelsPlusComponents,
  selector: ({ MurvelsPlusBanner }) => MurvelsPlusBanner,
});

/** The first screen of the messenger, with the list of conversations. */
export const MessengerOverview = createInjectedComponent(
  {
    name: 'MessengerOverview',
    inject: {
      i18n: $I18n,
      users: $UserService,
      visitors: $ProfileVisitorsPanelService,
    },
  },
  function MessengerOverview({ i18n, users: { currentUser }, visitors }) {
    const navigate = messengerNavigation.useNavigate();
    messengerNavigation.useConfigureNavBar(
      {
        iconList: [
          <IconPlus
            key="newConversation"
            size="large"
            ariaLabel={i18n.format(conversationListTexts.newMessage)}
            onPress={() => {
              newConversationTrace.start();
              overviewTitlebarEvent.track('Titlebar_StartNewConversation');
              navigate('newConversation');
            }}
          />,
          <OverviewOverflowMenuButton key="overflowMenuTrigger" navigate={navigate} />,
        ],
      },
      [i18n, navigate],
    );
    const openConversation = useOpenConversationTracked(false, conversationId =>
      navigate('conversation', { params: { conversationId } }),
    );
    const isBannerVisible = currentUser && (visitors.isBlurred || currentUser.hasMurvelsPlus);
    return (
      <FlexCol flex={1} minHeight={0} bg="contentBg">
        {isBannerVisible && <MurvelsPlusBanner alwaysVisibleWithoutMurvelsPlus />}
        <OverviewMessengerList openConversation={openConversation} />
      </FlexCol>
    );
  },
);
