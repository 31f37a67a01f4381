import type { ReactNode } from 'react';
import type { Color } from '#ui/theme/color-variable.ts';
import { BubbleLoadingIndicator } from './bubble-loading-indicator.tsx';
import { type MessageAlign, MessageBubble } from './message-bubble.tsx';
import './message-row.css';

interface RowProps {
  /** The sender's side. */
  align: MessageAlign;
  isStackedLayout: boolean;
  /** Without one there is no bubble. */
  bubbleColor?: Color;
  shadow?: boolean;
}

interface MessageRowProps extends RowProps {
  /** Pictures only stand on the left. */
  showImage?: boolean;
  hasArrow?: boolean;
  additionalMargin?: number;
  noBubblePadding?: boolean;
  header?: ReactNode;
  showLoadingIndicator?: boolean;
  children?: ReactNode;
}

const rowClass = ({ align, isStackedLayout }: RowProps) =>
  `Mur-MessageRow ${align}${isStackedLayout ? ' stacked' : ''}`;

/** Makes a row for one message. The renderer draws the sender's picture and gets all that the row is given. */
export function createMessageRow<PictureProps>(renderPicture: (props: MessageRowProps & PictureProps) => ReactNode) {
  return function MessageRow(props: MessageRowProps & PictureProps) {
    const { align, bubbleColor, header, children } = props;
    return (
      <div className={rowClass(props)}>
        <div className="picture">{props.showImage && align === 'left' && renderPicture(props)}</div>
        <div className="messages">
          {header && <div className="header">{header}</div>}
          {bubbleColor ? (
            <MessageBubble
              align={align}
              color={bubbleColor}
              shadow={props.shadow}
              hasArrow={props.hasArrow}
              additionalMargin={props.additionalMargin}
              noPadding={props.noBubblePadding}
            >
              {children}
            </MessageBubble>
          ) : (
            children
          )}
        </div>
        {props.showLoadingIndicator && <BubbleLoadingIndicator />}
      </div>
    );
  };
}

interface MessageGroupRowProps extends RowProps {
  /** The oldest first. */
  contents: readonly ReactNode[];
  additionalMarginOnLastBubble?: number;
}

/** Makes a row for messages that one member has sent in a row. */
export function createMessageGroupRow<PictureProps>(
  renderPicture: (props: MessageGroupRowProps & PictureProps) => ReactNode,
) {
  return function MessageGroupRow(props: MessageGroupRowProps & PictureProps) {
    const { align, contents, bubbleColor, shadow } = props;
    return (
      <div className={`${rowClass(props)} group`}>
        {align === 'left' && <div className="picture">{renderPicture(props)}</div>}
        <div className="messages">
          {contents.map((content, index) => (
            // biome-ignore lint/suspicious/noArrayIndexKey: messages are only added at the end.
            <div key={index} className={index > 0 ? 'next' : undefined}>
              {bubbleColor ? (
                <MessageBubble
                  align={align}
                  color={bubbleColor}
                  shadow={shadow}
                  hasArrow={index === 0}
                  additionalMargin={index === contents.length - 1 ? props.additionalMarginOnLastBubble : undefined}
                >
                  {content}
                </MessageBubble>
              ) : (
                content
              )}
            </div>
          ))}
        </div>
      </div>
    );
  };
}
