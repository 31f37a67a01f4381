/*
 * Renders one page of components at a time, under a bar of buttons that choose the page and the
 * theme. Both choices are kept by `useAddressState`, which reads them from the URL at the first
 * render and writes each change back. The chosen theme is looked up in `themes` and wraps bar and
 * page alike, while the page's module is loaded when `Page` is mounted.
 */
import { type ComponentType, useEffect, useState } from 'react';
import { createRoot } from 'react-dom/client';
import { ContainerContext } from '#core/container/container-context.ts';
import { Box, Flex, FlexCol } from '#ui/layout/box.tsx';
import { getPressableProps } from '#ui/layout/press.ts';
import { ScrollView } from '#ui/layout/scroll-view.tsx';
import { Text } from '#ui/text/text.tsx';
import { createAccentTheme } from '#ui/theme/accent-theme.ts';
import { ThemeProvider } from '#ui/theme/theme-scope.tsx';
import { darkTheme, lightTheme } from '#ui/theme/themes.ts';
import { galleryServices } from './services.ts';

/** Every file in `pages/` is a page. Its default export is the component, and the file name is shown in the list. */
const pages = import.meta.glob<{ default: ComponentType }>('./pages/*.tsx');
/**
 * The names are cut out of the glob's keys, so './pages/buttons.tsx' becomes 'buttons'. `Page`
 * puts the same prefix and suffix back to find the module, so both places have to change together.
 */
const pageNames = Object.keys(pages).map(path => path.slice('./pages/'.length, -'.tsx'.length));

const green = 'rgba(92, 169, 4,1)';
const themes = {
  light: lightTheme,
  dark: darkTheme,
  'light green': createAccentTheme(green, lightTheme),
  'dark green': createAccentTheme(green, darkTheme),
  'large texts': createAccentTheme('rgba(61, 90, 254, 1)', lightTheme, 1.5),
};

/**
 * The order of `themes` is the order of the buttons, and its first name is used when the URL names
 * no known theme.
 */
const themeNames = Object.keys(themes) as (keyof typeof themes)[];

/** Keeps a state in the URL, so that tests can open it directly and a reload restores it. */
function useAddressState<T extends string>(name: string, options: readonly T[]) {
  const given = new URLSearchParams(location.search).get(name);
  // A missing or unknown name in the URL falls back to the first option. With an empty list the
  // value is undefined, which is why the callers give defaults.
  const [value, setValue] = useState(options.find(option => option === given) ?? options[0]);
  const change = (next: T) => {
    // The address is read at the time of the change, not of the render, so that setting the theme
    // keeps the page in the URL and the other way round.
    const address = new URL(location.href);
    address.searchParams.set(name, next);
    history.replaceState(null, '', address);
    setValue(next);
  };
  return [value, change] as const;
}

function Gallery() {
  const [pageName = '', openPage] = useAddressState('page', pageNames);
  const [themeName = 'light', setTheme] = useAddressState('theme', themeNames);
  return (
    <ContainerContext value={galleryServices}>
      <ThemeProvider theme={themes[themeName]}>
        <FlexCol flex={1} minWidth={0} bg="contentBg">
          <FlexCol
            mdFlexDirection="row"
            justifyContent="space-between"
            bg="titleBarBg"
            shadow="Shadow2"
            zIndex={1}
            px="base"
            py="small"
            gap="small"
          >
            <Choices options={pageNames} chosen={pageName} onChoose={openPage} />
            <Box flexShrink={0}>
              <Choices options={themeNames} chosen={themeName} onChoose={setTheme} />
            </Box>
          </FlexCol>
          <ScrollView flex={1} minHeight={0}>
            <Page key={pageName} name={pageName} />
          </ScrollView>
        </FlexCol>
      </ThemeProvider>
    </ContainerContext>
  );
}

interface ChoicesProps<T extends string> {
  options: readonly T[];
  chosen: T;
  onChoose: (option: T) => void;
}

function Choices<T extends string>({ options, chosen, onChoose }: ChoicesProps<T>) {
  return (
    <ScrollView scrollDirection="horizontal" hideScrollIndicator gap="tiny" alignItems="center" mdFlexWrap="wrap">
      {options.map(option => (
        <Flex
          key={option}
          {...getPressableProps({ pointerCallback: () => onChoose(option) })}
          className="Mur-Pressable"
          aria-pressed={option === chosen}
          px="minor"
          py="tiny"
          flexShrink={0}
          borderRadius="xlarge"
          bg={option === chosen ? 'accent' : 'transparent'}
        >
          <Text type="body2" bold={option === chosen}>
            {option}
          </Text>
        </Flex>
      ))}
    </ScrollView>
  );
}

/**
 * The caller uses the name as key, so another page starts with an empty state and the previous
 * page is never shown under the new name.
 */
function Page({ name }: { name: string }) {
  const [Content, setContent] = useState<ComponentType>();
  useEffect(() => {
    // React would call a bare component as an updater of the state, so it is wrapped in a function
    // that returns it. A name without a module loads nothing, and the page stays empty.
    pages[`./pages/${name}.tsx`]?.().then(page => setContent(() => page.default));
  }, [name]);
  return Content && <Content />;
}

createRoot(document.getElementById('root') as HTMLElement).render(<Gallery />);

// The services can only be created once per page, so a hot update has to reload it.
import.meta.hot?.dispose(() => location.reload());
