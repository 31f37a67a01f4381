import { useMemo } from 'react';
import { Portal } from '#ui/layout/portal.tsx';
import { ScreenStack, type ScreenStackProps } from './screen-stack.tsx';
import { splitStackForSplitView } from './stack-operations.ts';

/** Shows the first screen in its normal place, and the screens opened from it in the side area. */
export function SplitViewStack({ stack, ...shared }: Omit<ScreenStackProps, 'column'>) {
  const { routes } = shared;
  const { rootStack, splitStack } = useMemo(() => splitStackForSplitView(stack, routes), [stack, routes]);
  return (
    <>
      <ScreenStack {...shared} stack={rootStack} column="root" />
      <Portal>{splitStack.length > 0 && <ScreenStack {...shared} stack={splitStack} column="side" />}</Portal>
    </>
  );
}
