import { createInjectedComponent } from '#core/container/injected-component.tsx';
import { $NativeWebViewService } from '#shell/service-ids.ts';
import { FlexCol } from '#ui/layout/box.tsx';
import { ListGroup } from '#ui/lists/list-group.tsx';
import { SwitchListItem } from '#ui/lists/switch-list-item.tsx';
import { Text } from '#ui/text/text.tsx';

/** What may change without notice is only described in German. */
const paragraphs = [
  'Mit den experimentellen Funktionen hast du die Möglichkeit, neue Features vorab zu testen. Diese befindent sich in einem (frühen) Entwicklungsstadium und können daher Fehler enthalten und ohne Ankündigung geändert oder entfernt werden.',
  'Mit deinem Feedback hilfst du uns, die Funktionen zu verbessern und zu entscheiden, ob diese offiziell veröffentlicht werden.',
  'Du kannst die experimentellen Funktionen jederzeit deaktivieren.',
];

/** What members with an iPhone can try out before all others. */
export const LabsSettings = createInjectedComponent(
  { name: 'LabsSettings', inject: { webViews: $NativeWebViewService } },
  function LabsSettings({ webViews }) {
    const change = (isOn: boolean) => {
      webViews.setEnabled(isOn);
      window.location.reload(); // open apps stay where they were drawn
    };
    return (
      <ListGroup title="LABS">
        <FlexCol px="base" py="minor" gap="small">
          {paragraphs.map(text => (
            <Text key={text} type="tiny">
              {text}
            </Text>
          ))}
        </FlexCol>
        <SwitchListItem
          caption="Experimentelle native Webviews (iOS)"
          additionalInfo="Spiele und Apps im Channel werden mit dieser Funktion in einem separaten Webview geöffnet. Dies verbessert die Performance."
          checked={webViews.isEnabled}
          onChange={change}
        />
      </ListGroup>
    );
  },
);
