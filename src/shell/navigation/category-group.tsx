import type { ReactNode } from 'react';
import { createInjectedComponent, declareProps } from '#core/container/injected-component.tsx';
import type { NavBarItemCategory } from '#core/modules/nav-bar-item.ts';
import { $I18n } from '#core/service-ids.ts';
import { FlexCol } from '#ui/layout/box.tsx';
import { LineDivider } from '#ui/layout/line-divider.tsx';
import { Spacer } from '#ui/layout/spacer.tsx';
import { Text } from '#ui/text/text.tsx';
import { categoryTexts } from './navigation-texts.ts';

interface CategoryGroupProps {
  category: NavBarItemCategory;
  /** Shows a line instead of the heading. */
  collapsed?: boolean;
  children: ReactNode;
}

/** A group of entries with a heading. */
export const CategoryGroup = createInjectedComponent(
  { name: 'CategoryGroup', inject: { i18n: $I18n }, props: declareProps<CategoryGroupProps>() },
  function CategoryGroup({ i18n, category, collapsed, children }) {
    const name = i18n.format(categoryTexts[category]);
    return (
      <FlexCol ariaRole="group" ariaLabel={name} flexShrink={0}>
        {collapsed ? (
          <FlexCol height={16} justifyContent="center">
            <LineDivider color="white-transparent-110" />
          </FlexCol>
        ) : (
          <FlexCol ariaHidden px="base">
            <Text type="tiny" bold state="disabled" style={{ letterSpacing: 1 }}>
              {name.toUpperCase()}
            </Text>
          </FlexCol>
        )}
        {children}
        {!collapsed && <Spacer size="small" />}
      </FlexCol>
    );
  },
);
