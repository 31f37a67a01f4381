/*
 * Shows the navigation kit with a small contact app, once as a plain stack of screens and once
 * inside a split view, followed by title bars on their own. One kit is created for the whole
 * module, and the screens reach their router through its hooks, so they must be rendered inside a
 * `Router` of this kit. A press on a row navigates, the router reports the step, and the step
 * appears in the subtitle of the overview. Both samples mount the same component, yet each keeps
 * its own last step.
 */
import { useState } from 'react';
import { SearchInput } from '#ui/controls/inputs/search-input.tsx';
import { IconMoreVertical, IconSettings } from '#ui/icons/icons.ts';
import { Box, Flex, FlexCol } from '#ui/layout/box.tsx';
import { getPressableProps } from '#ui/layout/press.ts';
import { ScrollView } from '#ui/layout/scroll-view.tsx';
import { createNavigationKit } from '#ui/router/navigation-kit.tsx';
import { SplitView } from '#ui/router/split-view.tsx';
import { TitleBar } from '#ui/router/title-bar.tsx';
import { TitledAdornmentRow } from '#ui/router/titled-adornment-row.tsx';
import { Text } from '#ui/text/text.tsx';
import { Specimen } from '../specimen.tsx';

/**
 * The type argument is the list of paths with their parameters. `undefined` marks a path that
 * takes none, while "member" requires a `nick`, so the compiler checks each `navigate` call below
 * against it.
 */
const { Router, useRouter, useNavigate, useParams, useConfigureNavBar } = createNavigationKit<{
  overview: undefined;
  member: { nick: string };
  search: undefined;
  final: undefined;
}>();

/**
 * The order matters, as each member's friend is the next one in the list. Names must be unique,
 * because they are React keys and are looked up with `indexOf`.
 */
const nicks = [
  'Alma',
  'Bruno',
  'Cleo',
  'Dilara',
  'Emil',
  'Frida',
  'Gustav',
  'Hanna',
  'Ilja',
  'Jonna',
  'Kasimir',
  'Liv',
];

export default function RouterPage() {
  return (
    <>
      <Specimen title="A stack of screens">
        <Flex height={480} maxWidth={390} shadow="Shadow2">
          <SampleRouter />
        </Flex>
      </Specimen>
      <Specimen title="In a split view">
        <SplitSample />
      </Specimen>
      <Specimen title="Title bars">
        <TitleBar title="Nur ein Titel" fillBackground />
        <TitleBar
          title="Ein Titel, der für schmale Telefone viel zu lang ist und deshalb abgeschnitten wird"
          subtitle="vor 5 Minuten online"
          subtitleAdornment={<Box size={8} mr="tiny" bg="success" borderRadius="circle" />}
          iconList={[<IconSettings size="large" key="settings" ariaLabel="Einstellungen" onPress={() => {}} />]}
          fillBackground
        />
        <TitleBar title="Bearbeiten" editMode />
        <TitleBar title="Eigene Farbe" bg="naviBg" fillBackground />
      </Specimen>
      <Specimen title="Heading of a section">
        <TitledAdornmentRow title="Freunde" adornmentRight={<Text type="tiny">12 online</Text>} />
      </Specimen>
    </>
  );
}

function SampleRouter() {
  // Shown only in the title of the overview, so a step such as "overview → member" is read there
  // and not on the screen just opened.
  const [lastStep, setLastStep] = useState('');
  return (
    <Router
      rootPath="overview"
      onClose={() => setLastStep('closed')}
      onNavigate={({ oldPath, newPath }) => setLastStep(`${oldPath} → ${newPath}`)}
    >
      <Router.Route path="overview" title="Kontakte" subtitle={lastStep}>
        <Overview />
      </Router.Route>
      <Router.Route path="member" transparentTitleBar={false}>
        <Member />
      </Router.Route>
      <Router.Route path="search" title="Suche" preventSplitView navIconStyle="close">
        <Search />
      </Router.Route>
      <Router.Route path="final" title="Fertig" finalRoute>
        <Box p="base">
          <Text>Von hier führt kein Pfeil zurück.</Text>
        </Box>
      </Router.Route>
    </Router>
  );
}

/**
 * The search is opened without parameters, whereas a member needs its nick in `params`.
 */
function Overview() {
  const navigate = useNavigate();
  return (
    <ScrollView minHeight={0}>
      <Row text="Suche" onPress={() => navigate('search')} />
      {nicks.map(nick => (
        <Row key={nick} text={nick} onPress={() => navigate('member', { params: { nick } })} />
      ))}
    </ScrollView>
  );
}

/**
 * The route for this screen has no title; the screen supplies it from the nick, together with the
 * subtitle and the icon. `router.pop` is handed to a row as a bare function, so it has to work
 * without its object.
 */
function Member() {
  const router = useRouter();
  // Parameters may be absent; the nick is then empty and the friend becomes "Alma", since -1 + 1
  // is 0.
  const { nick = '' } = useParams('member') ?? {};
  // Holds the function that takes back the typing subtitle, and so also tells whether the subtitle
  // is set: undefined means it is not.
  const [undoTyping, setUndoTyping] = useState<() => void>();
  // The title depends on the nick, which is why the nick stands in the list: a friend's row leads
  // from one member to another.
  useConfigureNavBar(
    {
      title: nick,
      subtitle: 'online',
      iconList: [
        <IconMoreVertical key="more" size="large" ariaLabel="Mehr" onPress={() => router.navigate('final')} />,
      ],
    },
    [nick],
  );
  // The first press changes the subtitle and keeps the returned undo function, the second calls it
  // and stores undefined. The setter gets `() => undo` because React would take a bare function
  // for an updater and call it at once, undoing the change.
  const toggleTyping = () => {
    undoTyping?.();
    const undo = undoTyping ? undefined : router.updateNavBar({ subtitle: 'schreibt …' });
    setUndoTyping(() => undo);
  };
  // The remainder closes the circle: "Liv" has index 11, and 12 % 12 is 0, which gives "Alma". The
  // index is always within the list, so the empty fallback is not reached.
  const friend = nicks[(nicks.indexOf(nick) + 1) % nicks.length] ?? '';
  return (
    <FlexCol>
      <Row text={undoTyping ? 'Schreibt nicht mehr' : 'Schreibt'} onPress={toggleTyping} />
      <Row text={`Freundin: ${friend}`} onPress={() => router.navigate('member', { params: { nick: friend } })} />
      <Row text="Zurück" onPress={router.pop} />
    </FlexCol>
  );
}

/**
 * The text lives in this screen alone and filters nothing.
 */
function Search() {
  const [nick, setNick] = useState('');
  return (
    <Box p="base">
      <SearchInput placeholder="Nick" value={nick} onChange={({ value }) => setNick(value)} />
    </Box>
  );
}

/**
 * `flexShrink={0}` keeps a row at its full height when many of them share a column that is too
 * low.
 */
function Row({ text, onPress }: { text: string; onPress: () => void }) {
  return (
    <Box
      {...getPressableProps({ pointerCallback: onPress })}
      px="base"
      py="minor"
      hoverBg="listHoverAtom"
      flexShrink={0}
    >
      <Text>{text}</Text>
    </Box>
  );
}

/**
 * Root and side area need 320 + 340 = 660 px to stand side by side. The reported state only feeds
 * the line of text above and does not steer the split view.
 */
function SplitSample() {
  const [hasSideScreens, setHasSideScreens] = useState(false);
  return (
    <>
      <Text type="tiny">{hasSideScreens ? 'The side area shows screens.' : 'The side area is empty.'}</Text>
      <Flex height={420} data-test-id="split">
        <SplitView
          rootViewWidth={320}
          sideViewMinWidth={340}
          totalMaxWidth={900}
          zIndex={1}
          shadow="Shadow2"
          onSplitViewStateChange={setHasSideScreens}
        >
          <SampleRouter />
        </SplitView>
      </Flex>
    </>
  );
}
