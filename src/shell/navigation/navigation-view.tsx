import { createInjectedComponent } from '#core/container/injected-component.tsx';
import { ErrorBoundary } from '#core/failures/error-boundary.tsx';
import type { NavBarItemCategory } from '#core/modules/nav-bar-item.ts';
import { FlexCol } from '#ui/layout/box.tsx';
import { ScrollView } from '#ui/layout/scroll-view.tsx';
import { Spacer } from '#ui/layout/spacer.tsx';
import { NativeBackgroundWrapper } from '../native/native-background.ts';
import { CategoryGroup } from './category-group.tsx';
import { MurvelsPlusOrHappyHourBanner } from './feature-components.tsx';
import { MenuEntries } from './menu-entries.tsx';
import { NavigationViewModel } from './navigation-view-model.ts';
import { NavigationViewTitlebar } from './navigation-view-titlebar.tsx';

/**
 * The menu of a narrow window, with everything that the bottom bar has no room for. Like the bar, it is dark in every
 * theme.
 */
export const NavigationView = createInjectedComponent(
  { name: 'NavigationView', model: NavigationViewModel },
  function NavigationView({ model }) {
    const { user, Adzone } = model;
    if (!user) return null;
    return (
      <NativeBackgroundWrapper color="#222222" type="dark">
        <FlexCol flex={1} minHeight={0} bg="rgb(34, 34, 34)">
          <ErrorBoundary name="Member above the menu">
            <NavigationViewTitlebar uid={user.id} nick={user.nick} />
          </ErrorBoundary>
          <MurvelsPlusOrHappyHourBanner />
          <ScrollView flex={1} flexBasis={0}>
            <Spacer size="minor" />
            {Object.entries(model.categories).map(([category, items]) => (
              <CategoryGroup key={category} category={category as NavBarItemCategory}>
                <MenuEntries items={items} />
              </CategoryGroup>
            ))}
            {Adzone && (
              <>
                <Adzone place="navigationView" />
                <Spacer size="large" />
              </>
            )}
          </ScrollView>
        </FlexCol>
      </NativeBackgroundWrapper>
    );
  },
);
