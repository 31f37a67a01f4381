import { AnalyticsCategory } from '#core/analytics/analytics-category.ts';
import { createAnalyticsEvent } from '#core/analytics/create-analytics-event.ts';

const { BottomNavigation, SidebarNavigation } = AnalyticsCategory;

export const menuOpenerEvent = createAnalyticsEvent(BottomNavigation, 'BottomNavigation_More');
export const menuEvent = createAnalyticsEvent(BottomNavigation, 'BottomNavigation_MoreView');

export const minimizeEvent = createAnalyticsEvent(SidebarNavigation, 'SidebarNavigation_MinimizeNavigation');
export const maximizeEvent = createAnalyticsEvent(SidebarNavigation, 'SidebarNavigation_MaximizeNavigation');
export const profileImageEvent = createAnalyticsEvent(SidebarNavigation, 'SidebarNavigation_ProfileImage');
export const nicknameEvent = createAnalyticsEvent(SidebarNavigation, 'SidebarNavigation_Nickname');
export const logoutEvent = createAnalyticsEvent(SidebarNavigation, 'SidebarNavigation_Logout');
