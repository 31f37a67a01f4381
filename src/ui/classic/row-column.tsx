import { BackgroundView, type BackgroundViewProps } from './background-view.tsx';

interface RowProps extends BackgroundViewProps {
  /** Fills the available space instead of being as large as its content. */
  fluid?: boolean;
  testId?: string;
}

function renderBox(
  direction: 'Mur-Flex' | 'Mur-FlexCol',
  { fluid, testId, className = '', style, ...props }: RowProps,
) {
  const size = fluid ? { flex: '1 1 100%', minWidth: 0, minHeight: 0 } : { flex: 'none' };
  return (
    <BackgroundView
      {...props}
      className={`${direction} position-relative ${className}`}
      style={{ ...size, ...style }}
      data-test-id={testId}
    />
  );
}

export const Row = (props: RowProps) => renderBox('Mur-Flex', props);
export const Column = (props: RowProps) => renderBox('Mur-FlexCol', props);
