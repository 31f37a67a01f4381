/*
 * Renders the labs group of the channel settings: three short paragraphs and a switch for the
 * native web views. The switch shows what the injected web view service reports. A change goes to
 * that service and then reloads the whole page, so the component keeps no state of its own.
 */
import { createInjectedComponent } from '#core/container/injected-component.tsx';
import { $I18n } from '#core/service-ids.ts';
import { $NativeWebViewService } from '#shell/service-ids.ts';
import { FlexCol } from '#ui/layout/box.tsx';
import { ListGroup } from '#ui/lists/list-group.tsx';
import { SwitchListItem } from '#ui/lists/switch-list-item.tsx';
import { Text } from '#ui/text/text.tsx';
import { labsTexts } from './labs-texts.ts';

/** Experimental features that members with an iPhone can try out. */
export const LabsSettings = createInjectedComponent(
  { name: 'LabsSettings', inject: { i18n: $I18n, webViews: $NativeWebViewService } },
  function LabsSettings({ i18n, webViews }) {
    const change = (isOn: boolean) => {
      // This must come before the reload, which ends the running page along with everything it
      // holds in memory.
      webViews.setEnabled(isOn);
      window.location.reload(); // apps that are already open would stay in their old web view
    };
    return (
      <ListGroup title="LABS">
        <FlexCol px="base" py="minor" gap="small">
          <Text type="tiny">{i18n.format(labsTexts.purpose)}</Text>
          <Text type="tiny">{i18n.format(labsTexts.feedback)}</Text>
          <Text type="tiny">{i18n.format(labsTexts.wayOut)}</Text>
        </FlexCol>
        <SwitchListItem
          caption={i18n.format(labsTexts.nativeWebViews)}
          additionalInfo={i18n.format(labsTexts.nativeWebViewsInfo)}
          checked={webViews.isEnabled}
          onChange={change}
        />
      </ListGroup>
    );
  },
);
