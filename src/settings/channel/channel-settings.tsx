/*
 * Splits the channel settings into a layout tab and a function tab. The tabs stand outside the
 * component, so each render passes the same array and elements.
 */
import { ChannelLayoutSettings } from '../display/message-layout/channel-layout-settings.tsx';
import { SettingsTabs } from '../shared/settings-tabs.tsx';
import { channelTexts } from './channel-texts.ts';
import { FunctionSettings } from './function-settings.tsx';

const tabs = [
  { title: channelTexts.layoutTab, content: <ChannelLayoutSettings /> },
  { title: channelTexts.functionTab, content: <FunctionSettings /> },
];

export function ChannelSettings() {
  return <SettingsTabs tabs={tabs} />;
}
