import { $UserService } from '#connection/service-ids.ts';
import { createInjectedComponent } from '#core/container/injected-component.tsx';
import { defineTexts } from '#core/i18n/define-texts.ts';
import { $I18n } from '#core/service-ids.ts';
import { $ViewService } from '#shell/service-ids.ts';
import { EmptyState } from '#ui/feedback/empty-state.tsx';
import { FlexCol } from '#ui/layout/box.tsx';
import partyPicture from '#ui/pictures/party.svg';
import { channelListViewId } from '../service-ids.ts';

const texts = defineTexts({
  greeting: { id: 'dashboard.greeting', de: 'Hallo {nick}!', en: 'Hello {nick}!' },
  explanation: {
    id: 'dashboard.no-channel',
    de: 'Du bist gerade in keinem Channel.',
    en: 'You are in no channel at the moment.',
  },
  channels: { id: 'dashboard.to-channels', de: 'Channel aussuchen', en: 'Choose a channel' },
});

/** For members who are in no channel. */
export const DashboardScreen = createInjectedComponent(
  { name: 'DashboardScreen', inject: { i18n: $I18n, users: $UserService, views: $ViewService } },
  function DashboardScreen({ i18n, users, views }) {
    return (
      <FlexCol position="absolute" inset={0} bg="contentBg">
        <EmptyState
          title={i18n.format(texts.greeting, { nick: users.currentUser?.nick ?? '' })}
          description={i18n.format(texts.explanation)}
          image={partyPicture}
          imageWidth={182}
          imageHeight={76}
          button={{ text: i18n.format(texts.channels), onClick: () => views.openView(channelListViewId) }}
        />
      </FlexCol>
    );
  },
);
