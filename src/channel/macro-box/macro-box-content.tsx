import type { HTMLAttributes } from 'react';
import { createInjectedComponent, declareProps } from '#core/container/injected-component.tsx';
import { $KeyboardService } from '#core/service-ids.ts';
import { FailureNotice } from '#ui/feedback/failure-notice.tsx';
import { SkeletonPulse } from '#ui/feedback/skeleton-pulse.tsx';
import { ScrollView } from '#ui/layout/scroll-view.tsx';
import { MacroBoxActions } from './macro-box-actions.tsx';
import { MacroBoxHeader } from './macro-box-header.tsx';
import { MacroBoxInputBar } from './macro-box-input-bar.tsx';
import { isNamed, type MacroBoxMember } from './macro-box-user.ts';

/**
 * Closes the menu. With `closesNickList`, it also closes a nick list that covers the chat, for actions whose result
 * appears in the chat.
 */
export type CloseMacroBox = (options?: { readonly closesNickList: boolean }) => void;

interface MacroBoxContentProps extends MacroBoxMember {
  readonly close: CloseMacroBox;
  readonly mayWrite: boolean;
  /** True on low screens, such as a phone in landscape orientation. */
  readonly isLow?: boolean;
  /** Handlers for the header, which is used to drag the menu. */
  readonly grip?: HTMLAttributes<HTMLDivElement>;
}

/**
 * The content of the menu: the member's data, the actions and an input for a private message. A phone's keyboard covers
 * the lower part, so the input moves up while the member is writing. It must stay the same element, because the
 * keyboard would close otherwise.
 */
export const MacroBoxContent = createInjectedComponent(
  { name: 'MacroBoxContent', inject: { keyboard: $KeyboardService }, props: declareProps<MacroBoxContentProps>() },
  function MacroBoxContent({ keyboard, user, hasFailed, refetch, close, mayWrite, isLow = false, grip }) {
    const isFull = user.canReceiveMessages !== undefined;
    const isWriting = keyboard.smileyOrKeyboardVisible && isFull && mayWrite;
    return (
      <div className={isWriting ? 'MacroBoxContent writing' : 'MacroBoxContent'}>
        <div {...grip}>
          <MacroBoxHeader user={user} close={close} hasButtons={!isWriting} isLow={isLow} />
        </div>
        <ScrollView className="MacroBoxActions" px="base" pb="base" minHeight={0}>
          {isNamed(user) && <MacroBoxActions user={user} close={close} />}
          {!isNamed(user) && hasFailed && <FailureNotice onRetry={refetch} />}
        </ScrollView>
        {isFull && mayWrite && isNamed(user) && <MacroBoxInputBar user={user} isInline={isWriting} />}
        {!isFull && !hasFailed && <MacroBoxInputSkeleton />}
      </div>
    );
  },
);

function MacroBoxInputSkeleton() {
  return (
    <div className="MacroBoxInputSkeleton">
      <SkeletonPulse>
        <span />
        <span />
      </SkeletonPulse>
    </div>
  );
}
