import type { CSSProperties, ReactNode } from 'react';

interface FadingViewProps {
  delay?: number;
  duration?: number;
  className?: string;
  style?: CSSProperties;
  children?: ReactNode;
}

/** Fades its content in when it is mounted. */
export function FadingView({ delay = 0, duration = 500, className = '', style, children }: FadingViewProps) {
  const variables = { '--delay': `${delay}ms`, '--duration': `${duration}ms` };
  return (
    <div className={`Mur-FadingView Mur-FlexCol visible ${className}`.trimEnd()} style={{ ...variables, ...style }}>
      {children}
    </div>
  );
}
