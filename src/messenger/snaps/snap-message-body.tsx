/*
 * Decides what a member sees in place of a snap message. The checks run from the outside in: own
 * snaps, then the permission to see pictures, then the gate for sensitive content, and last the
 * state of the snap itself. SnapDisplay gets that state from SnapService and picks the cover to
 * hold or a notice.
 */
import { useService } from '#core/container/container-context.ts';
import { namedObserver } from '#core/container/named-observer.ts';
import type { SetLightboxSource } from '../conversation/lightbox/lightbox-source.ts';
import { ImagePermission } from '../pictures/image-permission.tsx';
import { SensitiveContentGate } from '../pictures/sensitive-content-gate.tsx';
import { $SnapService } from '../service-ids.ts';
import type { SnapContent } from './client-snap-state.ts';
import { HoldToViewSnap } from './hold-to-view-snap.tsx';
import { SnapStaticView } from './snap-static-view.tsx';

interface SnapMessageBodyProps {
  messageId: string;
  conversationId: string;
  content: SnapContent;
  sentByActiveUser: boolean;
  canShowPictures: boolean;
  sender: { readonly id: string; readonly nick: string } | undefined;
  size: number;
  setLightboxSrc?: SetLightboxSource;
}

/** A snap, or the notice that covers it. */
export function SnapMessageBody(props: SnapMessageBodyProps) {
  const { messageId, conversationId, content, sentByActiveUser, canShowPictures, sender, size } = props;
  // Own snaps end here, before a state is created, so the snap server isn't asked about them.
  if (sentByActiveUser) return <SnapStaticView size={size} type="sent" />;
  if (!canShowPictures && sender) return <ImagePermission user={sender} size={size} snap />;
  // This only creates the element. SnapDisplay runs, and asks the server, once the element is
  // really rendered, which the gate below can hold back.
  const snap = <SnapDisplay {...props} />;
  if (content.imageAccepted || !sender) return snap;
  return (
    <SensitiveContentGate
      messageId={messageId}
      conversationId={conversationId}
      classification={content.sensitiveContentClassification}
      size={size}
      isSnap
    >
      {snap}
    </SensitiveContentGate>
  );
}

/**
 * Rendered only after the permission checks, because creating the state asks the service whether the snap is still
 * available.
 */
const SnapDisplay = namedObserver<SnapMessageBodyProps>('SnapDisplay', props => {
  const { messageId, content, sender, size, setLightboxSrc } = props;
  // Runs on every render, but creates a state only the first time. Later calls with the same
  // message id return the same object.
  const snap = useService($SnapService).getOrCreateClientSnapState(messageId, content);
  // Has to come before the loading check: after a failed availability request isAvailable is still
  // undefined, and the member would see the loading view without a way to retry.
  if (snap.isOutOfReach) return <SnapStaticView size={size} type="outOfReach" onRetry={() => snap.retry()} />;
  if (snap.isAvailable === undefined || !sender) return <SnapStaticView size={size} type="loading" />;
  if (!snap.isAvailable) return <SnapStaticView size={size} type="unavailable" />;
  return <HoldToViewSnap snap={snap} size={size} setLightboxSrc={setLightboxSrc} />;
});
