/*
 * Builds formatted texts from JSON and shows them in full, as shortened previews, with pressable
 * smileys and in boxes of different widths, next to a row of plain links. Small helpers produce
 * the JSON nodes, and the sample texts are parsed once when the module loads. Pressed targets end
 * up in one report string, which is shown in the first title and also decides when one of the
 * smiley views is rebuilt.
 */
import { useState } from 'react';
import { FormattedText } from '#core/formatted-text/formatted-text.ts';
import { FormattedTextPreview } from '#ui/formatted-text/formatted-text-preview.tsx';
import { FormattedTextView } from '#ui/formatted-text/formatted-text-view.tsx';
import { Box, Flex } from '#ui/layout/box.tsx';
import friendshipPath from '#ui/pictures/friendship.svg?no-inline';
import loadingPath from '#ui/pictures/loading.svg?no-inline';
import partyPath from '#ui/pictures/party.svg?no-inline';
import { Link } from '#ui/text/link.tsx';
import { Text } from '#ui/text/text.tsx';
import { Specimen } from '../specimen.tsx';

/**
 * The import suffix makes Vite deliver a path and not an inlined data URL, which could not be
 * joined to the origin. The names on the left depend on the order of the array, and the cast is
 * needed because map returns an array of unknown length.
 */
const [friendship, loading, party] = [friendshipPath, loadingPath, partyPath].map(
  path => `${location.origin}${path}`,
) as [string, string, string];

/**
 * The style comes last and overrides the defaults: with bold set to true the node has bold true
 * and italic false.
 */
const span = (text: string, style = {}) => ({ text: { text, bold: false, italic: false, ...style } });
const link = (href: string, text: string, style = {}) => ({
  link: { href, text, bold: false, italic: false, ...style },
});
/**
 * Sizes are written as strings, so 24 becomes "24". Extra display values go into the nested
 * object, while the last argument adds fields beside the address, such as a link target.
 */
const picture = (url: string, pw: number, ph: number, css = {}, others = {}) => ({
  url,
  pseudoCSS: { pw: `${pw}`, ph: `${ph}`, ...css },
  ...others,
});
/**
 * The pictures are stored as a JSON string inside the node, not as nested objects. Several
 * arguments make one smiley out of several pictures.
 */
const smiley = (...pictures: object[]) => ({ smiley: { json: JSON.stringify(pictures) } });
/**
 * The cast switches off the type check for the items, so a misspelt field in one of the helpers
 * above is not reported by the compiler.
 */
const list = (...items: object[]) => FormattedText.fromJson({ list: { items: items as [] } });

const message = list(
  span('Kommt ihr heute Abend? '),
  smiley(picture(party, 24, 24)),
  span(' Mehr dazu '),
  link('https://example.org/fest', 'auf dieser Seite'),
  span(', oder frag '),
  link('/w Alma', 'Alma'),
  span('. '),
  span('Fett', { bold: true }),
  span(', '),
  span('schräg', { italic: true }),
  span(' und '),
  span('rot', { color: { red: 209, green: 63, blue: 81 } }),
  span('. Das hier öffnet nichts: '),
  link('javascript:alert(1)', 'Klick mich!'),
);
/**
 * The click fields name a second picture with its own size, and the link target lies outside them,
 * beside the address. One parsed text feeds two views on the page.
 */
const once = FormattedText.fromJson(
  smiley(
    picture(
      loading,
      48,
      48,
      { clickurl: party, clickpw: '48', clickph: '48', clicktoggleonce: '1' },
      { linkUrl: '/geschenk' },
    ),
  ),
);
/**
 * The three pictures add up to 200 + 80 + 200 = 480 pixels, more than the 150 and 300 of the first
 * two boxes, so they cannot fit there at full size.
 */
const wide = list(
  span('So breit: '),
  smiley(picture(friendship, 200, 80), picture(party, 80, 80), picture(friendship, 200, 80)),
);

export default function FormattedTextsPage() {
  // Used as the key around the second smiley view as well. When the report changes, React discards
  // that view and mounts a new one from the same text, while the first view stays mounted.
  // Reporting the same target twice leaves the key unchanged and rebuilds nothing.
  const [report, setReport] = useState('Noch nichts gedrückt');
  // Records each target it receives, then returns true only for those starting with a slash: "/w
  // Alma" and "/geschenk" give true, a web address or a javascript: target gives false.
  const runCommand = (target: string) => {
    setReport(target);
    return target.startsWith('/');
  };
  return (
    <>
      <Specimen title={`A message: ${report}`}>
        <Box maxWidth={480} bg="contentLightBg" p="base" borderRadius="base">
          <FormattedTextView text={message} textProps={{ selectable: true }} onLinkClicked={runCommand} />
        </Box>
      </Specimen>
      <Specimen title="The same as a preview, on one line, and cut">
        <Box maxWidth={360} bg="contentLightBg" p="base" borderRadius="base">
          <FormattedTextPreview text={message} textProps={{ type: 'body2', state: 'tertiary', numberOfLines: 1 }} />
          <FormattedTextPreview text={message} textProps={{ type: 'body2' }} maxTextLength={30} prefix="Du: " />
        </Box>
      </Specimen>
      <Specimen title="A smiley to press once, and a second view of it">
        <Flex gap="base">
          <FormattedTextView text={once} onLinkClicked={runCommand} />
          <Box borderRadius="base" key={report}>
            <FormattedTextView text={once} onLinkClicked={runCommand} />
          </Box>
        </Flex>
      </Specimen>
      <Specimen title="A smiley that shrinks to fit">
        <Flex flexWrap="wrap" gap="base" alignItems="flex-start">
          {[150, 300].map(width => (
            <Box key={width} width={width} bg="contentLightBg" p="base">
              <FormattedTextView text={wide} />
            </Box>
          ))}
        </Flex>
        <Flex bg="contentLightBg" p="base" alignSelf="flex-start" maxWidth="full">
          <FormattedTextView text={wide} />
        </Flex>
      </Specimen>
      <Specimen title="Links">
        <Flex gap="base" flexWrap="wrap">
          <Link to="https://example.org">Neues Fenster</Link>
          <Link to="?page=formatted-texts" openInLocation="same" bold>
            Gleiches Fenster
          </Link>
          <Link onPress={() => setReport('Ohne Adresse')}>Ohne Adresse</Link>
          <Link to="https://example.org" color="red-500">
            Eigene Farbe
          </Link>
          <Link to="https://example.org" disabled>
            Ruht
          </Link>
          <Text type="body2">Text daneben</Text>
        </Flex>
      </Specimen>
    </>
  );
}
