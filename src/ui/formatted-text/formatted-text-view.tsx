import type { ReactNode } from 'react';
import type { FormattedText } from '#core/formatted-text/formatted-text.ts';
import type { FormattedTextLink, FormattedTextSpan } from '#core/formatted-text/nodes.ts';
import { Text, type TextProps } from '#ui/text/text.tsx';
import type { Color } from '#ui/theme/color-variable.ts';
import './formatted-text-view.css';
import { CommandLink } from './command-link.tsx';
import { SmileyImageGroup } from './smiley-image-group.tsx';
import { type LinkHandler, notHandled } from './use-link-or-command.ts';

export interface FormattedTextViewProps {
  text: FormattedText;
  /** Applied to every part of the text. */
  textProps?: TextProps;
  prefix?: ReactNode;
  suffix?: ReactNode;
  disableBold?: boolean;
  /** Links keep their look but can't be pressed. */
  disableLinks?: boolean;
  /** Makes all links bold. By default, only links with a command are. */
  forceBoldLinks?: boolean;
  /** Called when a link is pressed. If it returns false, URLs are opened in a new window. */
  onLinkClicked?: LinkHandler;
  /** Returns the colour for links that have none of their own. */
  getHighlightedLinkColor?: (text: string, href: string) => Color | undefined;
  /** Indents the lines that are marked as indented. */
  renderIndent?: boolean;
}

const indentMarker = '.........';

/** Shows the formatted text of messages, notices and profiles. */
export function FormattedTextView(props: FormattedTextViewProps) {
  const { text, textProps, prefix, suffix } = props;
  if (text.kind === 'Smiley') {
    return (
      <div className="Mur-Flex position-relative minWidth-0-px alignItems-baseline justifyContent-flex-start overflow-visible flexWrap-wrap">
        {prefix}
        <Node {...props} node={text} />
        {suffix}
      </div>
    );
  }
  return (
    <div className="FormattedText Mur-FlexCol minWidth-0-px">
      <Text {...textProps} style={{ overflowWrap: 'anywhere', ...textProps?.style }}>
        {prefix}
        <Node {...props} node={text} />
        {suffix}
      </Text>
    </div>
  );
}

type NodeProps<T extends FormattedText> = Omit<FormattedTextViewProps, 'text' | 'prefix' | 'suffix'> & { node: T };

function Node({ node, ...props }: NodeProps<FormattedText>): ReactNode {
  switch (node.kind) {
    case 'List':
      // biome-ignore lint/suspicious/noArrayIndexKey: the nodes of a text never change their order.
      return node.items.map((item, index) => <Node key={index} {...props} node={item} />);
    case 'Text':
      return <Span {...props} node={node} />;
    case 'Link':
      return <Anchor {...props} node={node} />;
    case 'Smiley':
      return (
        <SmileyImageGroup
          imageGroupData={node.data}
          onClick={props.onLinkClicked ?? notHandled}
          disableLinks={props.disableLinks}
        />
      );
    default:
      console.error(`Unrecognized FormattedText element ${(node as FormattedText).kind}`);
      return null;
  }
}

/** Even plain text gets an element of its own, because browsers replace text nodes when they translate the page. */
function Span({ node: { text, style }, textProps = {}, disableBold, renderIndent }: NodeProps<FormattedTextSpan>) {
  const content = renderIndent && style.indented ? indentMarker + text : text;
  const bold = style.bold && !disableBold;
  if (!bold && !style.italic && !style.color && !style.state) return <span>{content}</span>;
  return (
    <Text
      type={textProps.type}
      selectable={textProps.selectable}
      bold={bold}
      italic={style.italic || textProps.italic}
      color={style.color}
      state={style.state ?? textProps.state}
    >
      {content}
    </Text>
  );
}

function Anchor({ node: { href, text, style }, textProps = {}, ...props }: NodeProps<FormattedTextLink>) {
  const { disableLinks, disableBold, forceBoldLinks, renderIndent } = props;
  const ownColor = style.color ?? props.getHighlightedLinkColor?.(text, href);
  return (
    <CommandLink
      command={href}
      onClick={props.onLinkClicked ?? notHandled}
      type={textProps.type}
      state={style.state ?? textProps.state}
      overrideColor={disableLinks ? undefined : ownColor}
      bold={disableBold ? false : style.bold || forceBoldLinks}
      italic={style.italic || textProps.italic}
      disabled={disableLinks}
    >
      {renderIndent && style.indented ? indentMarker + text : text}
    </CommandLink>
  );
}
