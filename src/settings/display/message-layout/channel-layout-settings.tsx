/*
 * Connects the look of channel messages to dropdowns and a switch. Values are read from the layout
 * service and changes go straight to its setters, so the component holds no copy. The preview
 * belongs to the channel module, which is loaded separately.
 */
import { $ChannelComponents } from '#channel/service-ids.ts';
import { createInjectedComponent } from '#core/container/injected-component.tsx';
import { useLoadedService } from '#core/modules/use-service-loader.ts';
import { $I18n } from '#core/service-ids.ts';
import { ScrollView } from '#ui/layout/scroll-view.tsx';
import { ListGroup } from '#ui/lists/list-group.tsx';
import { SwitchListItem } from '#ui/lists/switch-list-item.tsx';
import { $MessageLayoutSettingsService } from '../../service-ids.ts';
import { DropdownSettingsComponent } from '../../shared/dropdown-settings-component.tsx';
import { channelLayoutTexts } from './channel-layout-texts.ts';
import { type FontSize, fontSizes, type MessageRenderMode, renderModes } from './message-look.ts';

/** Settings for the appearance of channel messages on this device, with a preview. */
export const ChannelLayoutSettings = createInjectedComponent(
  { name: 'ChannelLayoutSettings', inject: { i18n: $I18n, layout: $MessageLayoutSettingsService } },
  function ChannelLayoutSettings({ i18n, layout }) {
    // Empty until the channel module is loaded. The preview is left out until then, while the
    // settings can already be used.
    const channels = useLoadedService($ChannelComponents);
    // The dropdown follows the order of the keys in the map, so reordering them there changes the
    // menu. The cast is needed because Object.keys returns plain strings. Each key also selects
    // its own label: "condensed" becomes "Condensed" in English.
    const modes = (Object.keys(renderModes) as MessageRenderMode[]).map(mode => ({
      value: mode,
      label: i18n.format(channelLayoutTexts.renderModeName, { mode }),
    }));
    const sizes = (Object.keys(fontSizes) as FontSize[]).map(fontSize => ({
      value: fontSize,
      label: i18n.format(channelLayoutTexts.fontSizeName, { fontSize }),
    }));
    // The setters are wrapped in arrow functions because they are ordinary methods, which would
    // lose their "this" if passed on directly.
    return (
      <ScrollView size="full" pb="xxlarge">
        <ListGroup title={i18n.format(channelLayoutTexts.preview)}>
          <DropdownSettingsComponent
            title={i18n.format(channelLayoutTexts.renderMode)}
            items={modes}
            value={layout.renderMode}
            onChange={mode => layout.setRenderMode(mode)}
            separator="none"
          />
          {channels && <channels.LayoutPreview />}
        </ListGroup>
        <ListGroup title={i18n.format(channelLayoutTexts.readability)}>
          <DropdownSettingsComponent
            title={i18n.format(channelLayoutTexts.fontSize)}
            items={sizes}
            value={layout.fontSize}
            onChange={size => layout.setFontSize(size)}
          />
          <SwitchListItem
            caption={i18n.format(channelLayoutTexts.backgroundImage)}
            checked={layout.showChannelBackground}
            onChange={isShown => layout.setShowChannelBackground(isShown)}
          />
        </ListGroup>
      </ScrollView>
    );
  },
);
