import type { ReactNode } from 'react';
import { Link } from '#ui/text/link.tsx';
import type { Color } from '#ui/theme/color-variable.ts';
import type { TextState } from '#ui/theme/purpose-colors.ts';
import type { TextType } from '#ui/theme/tokens.ts';
import { type LinkHandler, useLinkOrCommand } from './use-link-or-command.ts';

interface CommandLinkProps {
  /** A URL or a slash command. */
  command: string;
  onClick: LinkHandler;
  type?: TextType;
  state?: TextState;
  /** Overrides the colour of `state`. */
  overrideColor?: Color;
  /** By default, commands are bold and URLs aren't. */
  bold?: boolean;
  italic?: boolean;
  disabled?: boolean;
  children?: ReactNode;
}

export function CommandLink({ command, onClick, overrideColor, state = 'primary', ...props }: CommandLinkProps) {
  const { type = 'body1', bold, italic, disabled, children } = props;
  const link = useLinkOrCommand(onClick, command);
  return (
    <Link
      to={link.url}
      // The `href` is only used by the middle mouse button and the browser's context menu. A normal press calls the
      // handler.
      onPress={event => {
        event.preventDefault();
        link.onClick();
      }}
      type={type}
      state={state}
      color={overrideColor}
      bold={bold ?? !link.url}
      italic={italic}
      disabled={disabled}
    >
      {children}
    </Link>
  );
}
