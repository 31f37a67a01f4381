import { createInjectedComponent, declareProps } from '#core/container/injected-component.tsx';
import { $ActiveChannelService } from '../../service-ids.ts';

/** Marks the channel that the member is in. Its rooms have the channel's id, and their own number behind it. */
export const ActiveChannelDot = createInjectedComponent(
  { name: 'ActiveChannelDot', inject: { active: $ActiveChannelService }, props: declareProps<{ id: string }>() },
  function ActiveChannelDot({ active, id }) {
    const isActive = active.activeChannel?.id.split(':', 1)[0] === id;
    return isActive && <span className="ActiveChannelDot" />;
  },
);
