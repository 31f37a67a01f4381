import { namedObserver } from '#core/container/named-observer.ts';
import { ErrorBoundary } from '#core/failures/error-boundary.tsx';
import type { NavBarItemCategory } from '#core/modules/nav-bar-item.ts';
import { useStableCallback } from '#ui/layout/use-stable-callback.ts';
import { CategoryGroup } from './category-group.tsx';
import { NavItem } from './nav-item.tsx';
import type { NavModel } from './nav-model.ts';
import type { NormalizedNavBarItem } from './normalized-nav-bar-item.ts';

export const LeftItems = namedObserver('LeftItems', ({ nav }: { nav: NavModel }) =>
  Object.entries(nav.categories).map(([category, items]) => (
    <CategoryGroup key={category} category={category as NavBarItemCategory} collapsed={nav.isCollapsed}>
      <LeftItemList nav={nav} items={items} />
    </CategoryGroup>
  )),
);

interface LeftItemListProps {
  nav: NavModel;
  items: readonly NormalizedNavBarItem[];
}

const LeftItemList = namedObserver('LeftItemList', ({ nav, items }: LeftItemListProps) => {
  const press = useStableCallback((index: number) => nav.handleItemClick(items[index]!));
  return items.map((item, index) => (
    <ErrorBoundary key={item.id} name="Navigation entry">
      <NavItem {...item} type="aligned" collapsed={nav.isCollapsed} index={index} onClick={press} />
    </ErrorBoundary>
  ));
});
