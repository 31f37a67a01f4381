import type { ReactNode } from 'react';
import { ActivityIndicator } from '#ui/feedback/activity-indicator.tsx';
import type { Color } from '#ui/theme/color-variable.ts';
import { type MessageAlign, MessageBubble } from './message-bubble.tsx';
import './message-row.css';

interface RowProps {
  /** The side on which the sender's messages stand. */
  align: MessageAlign;
  isStackedLayout: boolean;
  /** Without a colour, the message has no bubble. */
  bubbleColor?: Color;
  shadow?: boolean;
}

interface MessageRowProps extends RowProps {
  /** Shows the sender's picture. Only rows on the left have one. */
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

/**
 * Makes the row component for a single message. `renderPicture` draws the sender's picture and receives all props of
 * the row.
 */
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
  /** The messages of the group, oldest first. */
  contents: readonly ReactNode[];
  additionalMarginOnLastBubble?: number;
}

/** Makes the row component for several messages in a row from the same member. */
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

/** Loading sign beside a message that is still being sent. It has a width of its own, so the bubble moves aside. */
function BubbleLoadingIndicator() {
  return (
    <div className="Mur-BubbleLoadingIndicator">
      <ActivityIndicator size="small" color="accent" />
    </div>
  );
}
