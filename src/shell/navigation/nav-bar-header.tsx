import { createInjectedComponent, declareProps } from '#core/container/injected-component.tsx';
import { $I18n } from '#core/service-ids.ts';
import { IconBack, IconMenu } from '#ui/icons/icons.ts';
import { Flex, FlexCol } from '#ui/layout/box.tsx';
import { Spacer } from '#ui/layout/spacer.tsx';
import logo from '#ui/pictures/logo.svg';
import { MurvelsPlusHeaderBackground } from './lent-components.tsx';
import { NavBarProfile } from './nav-bar-profile.tsx';
import type { NavModel } from './nav-model.ts';
import { collapseText, extendText } from './navigation-texts.ts';

/** The top of the left bar: its switch, and the member. */
export const NavBarHeader = createInjectedComponent(
  { name: 'NavBarHeader', inject: { i18n: $I18n }, props: declareProps<{ nav: NavModel }>() },
  function NavBarHeader({ i18n, nav }) {
    const { isCollapsed } = nav;
    const ToggleIcon = isCollapsed ? IconMenu : IconBack;
    return (
      <FlexCol position="relative" overflow="hidden" flexShrink={0}>
        <MurvelsPlusHeaderBackground />
        <Flex position="relative" alignItems="center" px="tiny">
          <ToggleIcon
            size="large"
            ariaLabel={i18n.format(isCollapsed ? extendText : collapseText)}
            onPress={() => nav.setNavCollapsed(!isCollapsed)}
          />
          {!isCollapsed && (
            <>
              <Spacer size="base" />
              <img src={logo} width={100} height={24} alt="Murvels" />
            </>
          )}
        </Flex>
        <NavBarProfile
          collapsed={isCollapsed}
          onProfilePicClick={nav.handleProfilePicClick}
          onNicknameClick={nav.handleNickNameClick}
        />
      </FlexCol>
    );
  },
);
