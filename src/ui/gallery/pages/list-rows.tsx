/*
 * Shows list rows in groups: rows with icons, badges and extra lines that report their press, rows
 * with switches, and a group without content. The page holds all the state, and the rows only get
 * values and callbacks.
 */
import { useState } from 'react';
import { CountBadge, TextBadge } from '#ui/controls/badges.tsx';
import { IconChevronRight, IconHeart, IconSearch, IconSettings } from '#ui/icons/icons.ts';
import { Box } from '#ui/layout/box.tsx';
import { ListGroup } from '#ui/lists/list-group.tsx';
import { ListItem } from '#ui/lists/list-item.tsx';
import { SwitchListItem } from '#ui/lists/switch-list-item.tsx';
import { Text } from '#ui/text/text.tsx';

export default function ListRowsPage() {
  // Stands as the subtitle of the first group, so a press is answered within the same group.
  const [report, setReport] = useState('Noch nichts gedrückt');
  // Switching this off disables the second switch but leaves `isQuiet` as it is, so the earlier
  // choice is back when sound is switched on again.
  const [isLoud, setLoud] = useState(true);
  const [isQuiet, setQuiet] = useState(false);
  // Called while rendering, it returns the handler for a later press: `press('Suche')` leads to
  // "Suche gedrückt".
  const press = (name: string) => () => setReport(`${name} gedrückt`);
  return (
    <Box maxWidth={640} pb="xlarge">
      <ListGroup title="Menü" subtitle={report}>
        <ListItem
          caption="Channel-Einstellungen"
          adornmentLeft={<IconSettings size="large" active />}
          adornmentRight={<IconChevronRight size="large" />}
          onPress={press('Einstellungen')}
        />
        <ListItem
          caption="Kontakte, die schon lange einmal wieder eine Nachricht von dir bekommen könnten"
          adornmentLeft={<IconHeart size="large" active />}
          badge={<CountBadge number={3} />}
          adornmentRight={<IconChevronRight size="large" />}
          onPress={press('Kontakte')}
        />
        <ListItem
          caption="Suche"
          additionalInfo="Findet Mitglieder, Channels und Nachrichten"
          adornmentLeft={<IconSearch size="large" active />}
          badge={<TextBadge text="NEU" colorPreset="accent" />}
          onPress={press('Suche')}
        />
      </ListGroup>
      <ListGroup title="Töne">
        <SwitchListItem caption="Alle Töne" checked={isLoud} onChange={setLoud} />
        <SwitchListItem
          caption="Leise in der Nacht"
          additionalInfo="Von 22 bis 7 Uhr"
          checked={isQuiet}
          onChange={setQuiet}
          disabled={!isLoud}
        />
        <ListItem caption="Nickname" adornmentRight={<Text state="secondary">Alma</Text>} />
        {null}
      </ListGroup>
      <ListGroup title="Leer">{null}</ListGroup>
    </Box>
  );
}
