import { useRef } from 'react';
import { createInjectedComponent, declareProps } from '#core/container/injected-component.tsx';
import { ErrorBoundary } from '#core/failures/error-boundary.tsx';
import { $I18n } from '#core/service-ids.ts';
import { IconBack, IconMenu } from '#ui/icons/icons.ts';
import { Flex, FlexCol } from '#ui/layout/box.tsx';
import { getPressableProps } from '#ui/layout/press.ts';
import { Ripple } from '#ui/layout/ripple.tsx';
import { Spacer } from '#ui/layout/spacer.tsx';
import logo from '#ui/pictures/logo.svg';
import { MurvelsPlusHeaderBackground } from './feature-components.tsx';
import { NavBarProfile } from './nav-bar-profile.tsx';
import type { NavModel } from './nav-model.ts';
import { navigationTexts } from './navigation-texts.ts';

/** The top of the left bar, with the button that collapses it and the member's profile. */
export const NavBarHeader = createInjectedComponent(
  { name: 'NavBarHeader', inject: { i18n: $I18n }, props: declareProps<{ nav: NavModel }>() },
  function NavBarHeader({ i18n, nav }) {
    const { isCollapsed } = nav;
    const toggle = useRef<HTMLDivElement>(null);
    return (
      <FlexCol position="relative" overflow="hidden" flexShrink={0}>
        <MurvelsPlusHeaderBackground />
        <Flex position="relative" alignItems="center" px="tiny">
          {/* A single button for both icons, so that it keeps the focus. */}
          <Flex
            innerRef={toggle}
            {...getPressableProps({ pointerCallback: () => nav.setNavCollapsed(!isCollapsed) })}
            ariaLabel={i18n.format(isCollapsed ? navigationTexts.extend : navigationTexts.collapse)}
            position="relative"
            size={48}
            placeItems="center"
            borderRadius="circle"
            overflow="hidden"
          >
            <Ripple containerRef={toggle} />
            {isCollapsed ? <IconMenu size="large" /> : <IconBack size="large" />}
          </Flex>
          {!isCollapsed && (
            <>
              <Spacer size="base" />
              <img src={logo} width={100} height={24} alt="Murvels Brand" />
            </>
          )}
        </Flex>
        <ErrorBoundary name="Member in the navigation bar">
          <NavBarProfile
            collapsed={isCollapsed}
            onProfilePicClick={nav.handleProfilePicClick}
            onNicknameClick={nav.handleNickNameClick}
          />
        </ErrorBoundary>
      </FlexCol>
    );
  },
);
