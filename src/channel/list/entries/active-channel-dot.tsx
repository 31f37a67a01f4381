import { createInjectedComponent, declareProps } from '#core/container/injected-component.tsx';
import { $ActiveChannelService } from '../../service-ids.ts';

/**
 * Marks the channel and the room that the member is in. The id of a room is that of its channel, followed by a number.
 */
export const ActiveChannelDot = createInjectedComponent(
  {
    name: 'ActiveChannelDot',
    inject: { active: $ActiveChannelService },
    props: declareProps<{ id: string; isRoom?: boolean }>(),
  },
  function ActiveChannelDot({ active, id, isRoom }) {
    const activeId = active.activeChannel?.id;
    const isActive = id === (isRoom ? activeId : activeId?.split(':', 1)[0]);
    return isActive && <span className="ActiveChannelDot" />;
  },
);
