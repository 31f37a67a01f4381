import { createInjectedComponent } from '#core/container/injected-component.tsx';
import { Flex } from '#ui/layout/box.tsx';
import { LayoutViewModel } from './layout-view-model.ts';
import { ViewFrame } from './view-frame.tsx';

/** Renders the visible views side by side, and the background views, which keep their state. */
export const LayoutView = createInjectedComponent(
  { name: 'LayoutView', model: LayoutViewModel },
  function LayoutView({ model }) {
    return (
      <Flex flex={1} minHeight={0} position="relative" bg="contentBg">
        {model.mountedViews.map(({ view, slot, isActive }) => (
          <ViewFrame key={view.id} model={model} view={view} slot={slot} isActive={isActive} />
        ))}
      </Flex>
    );
  },
);
