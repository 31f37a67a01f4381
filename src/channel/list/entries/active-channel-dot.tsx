import { createInjectedComponent, declareProps } from '#core/container/injected-component.tsx';
import { $ActiveChannelService } from '../../service-ids.ts';

/** Marks the channel that the member is in, and its room. A room's id is the channel's with a number behind it. */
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
