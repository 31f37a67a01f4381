import { BackgroundView, type BackgroundViewProps } from './background-view.tsx';

interface RowProps extends BackgroundViewProps {
  /** Fills the free room instead of being as large as its content. */
  fluid?: boolean;
  testId?: string;
}

function drawLine(direction: 'Mur-Flex' | 'Mur-FlexCol', { fluid, testId, className = '', style, ...props }: RowProps) {
  const room = fluid ? { flex: '1 1 100%', minWidth: 0, minHeight: 0 } : { flex: 'none' };
  return (
    <BackgroundView
      {...props}
      className={`${direction} position-relative ${className}`}
      style={{ ...room, ...style }}
      data-test-id={testId}
    />
  );
}

export const Row = (props: RowProps) => drawLine('Mur-Flex', props);
export const Column = (props: RowProps) => drawLine('Mur-FlexCol', props);
