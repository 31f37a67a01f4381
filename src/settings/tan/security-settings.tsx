/*
 * Draws the security group of the settings. Until the status is known it shows the state of the
 * query with a way to retry, then a switch with either the options or an explanation below. A
 * press goes through send to the service's enable or disable, and is logged once it was accepted.
 */
import { useEffect, useMemo } from 'react';
import { useOpenChanges } from '#connection/hooks/use-open-changes.ts';
import { createInjectedComponent } from '#core/container/injected-component.tsx';
import { $I18n } from '#core/service-ids.ts';
import { AwaitAnswer } from '#ui/feedback/await-answer.tsx';
import { ListGroup } from '#ui/lists/list-group.tsx';
import { SwitchListItem } from '#ui/lists/switch-list-item.tsx';
import { $TanSystemService } from '../service-ids.ts';
import { TanSystemInfoBox } from './tan-system-info-box.tsx';
import { TanSystemSettings } from './tan-system-settings.tsx';
import { tanTexts } from './tan-texts.ts';
import { useTrackTanSystem } from './use-track-tan-system.ts';

/** Switches the second factor, and shows its options while it is on. */
export const SecuritySettings = createInjectedComponent(
  { name: 'SecuritySettings', inject: { i18n: $I18n, tan: $TanSystemService } },
  function SecuritySettings({ i18n, tan }) {
    const { status } = tan;
    // Runs after the first render, and again only if the service is another one.
    useEffect(() => tan.fetchIfUnknown(), [tan]);
    // An undefined status stays undefined. Otherwise only the type counts: TanEnabled gives isOn
    // true, any other type false. The memo keeps the same object until the status changes.
    const [shown, send] = useOpenChanges(
      useMemo(() => status && { isOn: status.__typename === 'TanEnabled' }, [status]),
    );
    const track = useTrackTanSystem();
    // Has to stay below the hooks, since React needs the same hooks in each render.
    if (!status || !shown) return <AwaitAnswer answer={tan.record.state} onRetry={tan.record.refetch} />;

    const change = async (isOn: boolean) => {
      if (await send({ isOn }, () => (isOn ? tan.enable() : tan.disable()))) track(isOn ? 'Activate' : 'Deactivate');
    };
    // The options need the fields of an enabled status, so shown.isOn alone isn't enough. If the
    // switch is already on while the status is still the old one, the info box stays.
    return (
      <ListGroup title={i18n.format(tanTexts.security)}>
        <SwitchListItem
          caption={i18n.format(tanTexts.activateTan)}
          checked={shown.isOn}
          onChange={change}
          separator={shown.isOn ? 'equalPadding' : 'none'}
        />
        {shown.isOn && status.__typename === 'TanEnabled' ? (
          <TanSystemSettings status={status} />
        ) : (
          <TanSystemInfoBox />
        )}
      </ListGroup>
    );
  },
);
