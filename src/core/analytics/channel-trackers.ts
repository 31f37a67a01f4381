import { AnalyticsCategory } from './analytics-category.ts';
import { createAnalyticsEvent } from './create-analytics-event.ts';
import { createPerformanceTrace } from './create-performance-trace.ts';

const { BottomNavigation, Chatraum, Nicklist, SidebarNavigation } = AnalyticsCategory;

export const sidebarChannelSelectionEvent = createAnalyticsEvent(
  SidebarNavigation,
  'SidebarNavigation_ChannelSelection',
);
export const bottomNavChannelSelectionEvent = createAnalyticsEvent(
  BottomNavigation,
  'BottomNavigation_ChannelSelection',
);

export const enterChannelEvent = createAnalyticsEvent(Chatraum, 'Chatraum_EnterChannel');
export const leaveChannelEvent = createAnalyticsEvent(Chatraum, 'Chatraum_LeaveChannel');
export const chatInputBarEvent = createAnalyticsEvent(Chatraum, 'Chatraum_InputBar');
export const sendChannelMessageEvent = createAnalyticsEvent(Chatraum, 'Chatraum_SendMessage');
export const slashCommandEnteredEvent = createAnalyticsEvent(Chatraum, 'Chatraum_SlashCommandEntered');
export const channelMessageEvent = createAnalyticsEvent(Chatraum, 'Chatraum_Message');
export const channelErrorEvent = createAnalyticsEvent(Chatraum, 'Chatraum_Error');
export const channelTitlebarEvent = createAnalyticsEvent(Nicklist, 'Chatraum_Titlebar');
export const nicklistUserEvent = createAnalyticsEvent(Nicklist, 'Nicklist_User');

export const nicklistOpenedTrace = createPerformanceTrace('Chatraum', 'NicklistOpened');
export const nicklistClosedTrace = createPerformanceTrace('Chatraum', 'NicklistClosed');
export const chatroomShownTrace = createPerformanceTrace('Chatraum', 'Chatroom_Shown');
