import type { ReactNode } from 'react';
import { $UserService } from '#connection/service-ids.ts';
import { useLogEvent } from '#core/analytics/use-log-event.ts';
import { createInjectedComponent, declareProps } from '#core/container/injected-component.tsx';
import { blurActiveElement } from '#core/native/blur-active-element.ts';
import { $FeatureService } from '#core/service-ids.ts';
import { useExecuteSlashCommand } from '#shell/commands/use-execute-slash-command.ts';
import { TextField } from '#ui/controls/inputs/text-field.tsx';
import { IconEdit } from '#ui/icons/icons.ts';
import { Flex } from '#ui/layout/box.tsx';
import { $SnackbarService } from '#ui/service-ids.ts';
import { Text } from '#ui/text/text.tsx';
import type { SystemAppOptions } from '../../entries/profile-entry-definitions.ts';
import { editNavigation } from '../edit-router.ts';
import { EntryRowFrame } from './entry-row-frame.tsx';

interface SystemAppEntryProps {
  label: string;
  image?: string;
  description: ReactNode;
  options: SystemAppOptions;
}

/** Shows a value that only an app of the service can change, and opens that app. */
export const SystemAppEntry = createInjectedComponent(
  {
    name: 'SystemAppEntry',
    inject: { features: $FeatureService, users: $UserService, snackbars: $SnackbarService },
    props: declareProps<SystemAppEntryProps>(),
  },
  function SystemAppEntry({ features, users, snackbars, label, image, description, options }) {
    const logEvent = useLogEvent();
    const execute = useExecuteSlashCommand();
    const navigate = editNavigation.useNavigate();
    if (!features.hasSomeFlagsEnabled([options.flag])) return null;

    const open = async () => {
      logEvent('ProfileEdit', options.trackingId);
      if (options.navigateTo) navigate(options.navigateTo);
      if (!options.openAppSlashCommand) return;
      const outcome = await execute(options.openAppSlashCommand).catch(() => undefined);
      if (outcome !== 'SendSlashCommandSuccess') snackbars.showGenericError();
    };
    const value = users.currentUser?.[options.userProperty] ?? '';
    return (
      <EntryRowFrame image={image} valid={value !== ''}>
        <TextField
          label={label}
          labelStyle="always-on-top"
          value={value}
          onChange={() => {}}
          readOnly
          hideCursor
          tabIndex={-1}
          onPress={open}
          onFocus={blurActiveElement} // nothing can be typed here
          adornmentEnd={<IconEdit ariaLabel={label} onPress={open} />}
        />
        <Flex pl="minor" pr="tiny" pt="tiny">
          <Text type="tiny" state="tertiary">
            {description}
          </Text>
        </Flex>
      </EntryRowFrame>
    );
  },
);
