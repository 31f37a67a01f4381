/*
 * Offers two switches for adult content that go through their own operations, apart from the
 * client settings. Each pairs a query for the current value with a mutation for the new one;
 * useServiceSwitch joins them into isOn and change, which AdultContentSwitch renders.
 */
import { repeatable } from '#connection/client/call-context.ts';
import { useGraphQlMutation } from '#connection/hooks/use-graphql-mutation.ts';
import {
  getAdultChannelsShownInLastVisited,
  getNSFWSearchEntriesVisible,
  updateAdultChannelsShownInLastVisited,
  updateNsfwSearchEntriesVisible,
} from '#connection/operations/privacy.ts';
import { useService } from '#core/container/container-context.ts';
import type { MessageDescriptor } from '#core/i18n/message-descriptor.ts';
import { $I18n } from '#core/service-ids.ts';
import { useServiceSwitch } from '#ui/controls/choice/use-service-switch.ts';
import { ListGroup } from '#ui/lists/list-group.tsx';
import { SwitchListItem } from '#ui/lists/switch-list-item.tsx';
import { channelListTexts } from './channel-list-texts.ts';

/** Lets the search find adult channels. */
export function AdultSearchSwitch() {
  const [update] = useGraphQlMutation(updateNsfwSearchEntriesVisible, repeatable);
  // The query and the mutation must concern the same setting. The switch gives a plain boolean,
  // which the callback wraps in the variable that this mutation takes.
  const state = useServiceSwitch(getNSFWSearchEntriesVisible, visible => update({ visible }));
  return <AdultContentSwitch caption={channelListTexts.notSafeForWork} {...state} />;
}

/** Shows adult channels among the channels visited last. */
export function AdultLastVisitedSwitch() {
  const [update] = useGraphQlMutation(updateAdultChannelsShownInLastVisited, repeatable);
  const state = useServiceSwitch(getAdultChannelsShownInLastVisited, shown => update({ shown }));
  return <AdultContentSwitch caption={channelListTexts.adultChannelsShownInLastVisited} {...state} />;
}

/**
 * Takes its state type from the hook, so the hook's result can be spread into the component and
 * stays type-checked.
 */
interface AdultContentSwitchProps extends ReturnType<typeof useServiceSwitch> {
  caption: MessageDescriptor;
}

function AdultContentSwitch({ caption, isOn, change }: AdultContentSwitchProps) {
  const i18n = useService($I18n);
  // Undefined means that no value is known. The switch stays away then, because showing it as off
  // would be a false answer; a real false passes this check.
  if (isOn === undefined) return null;
  return (
    <ListGroup>
      <SwitchListItem caption={i18n.format(caption)} checked={isOn} onChange={change} />
    </ListGroup>
  );
}
