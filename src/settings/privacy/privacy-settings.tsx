/*
 * Waits for the privacy state and then shows the profile settings, followed by the renaming
 * options if the nick switch flag is on. Both parts receive the same state, so they work on one
 * record, one set of choices and one change function.
 */
import { createInjectedComponent } from '#core/container/injected-component.tsx';
import { nickSwitchFlag } from '#core/feature-flags/flags.ts';
import { $FeatureService } from '#core/service-ids.ts';
import { AwaitAnswer } from '#ui/feedback/await-answer.tsx';
import { ScrollView } from '#ui/layout/scroll-view.tsx';
import { NicknameChangeOptionsSettings } from './nickname-change-options-settings.tsx';
import { ProfilePrivacySettings } from './profile-privacy-settings.tsx';
import { usePrivacySettings } from './use-privacy-settings.ts';

/** Settings for what others can see about the member. */
export const PrivacySettings = createInjectedComponent(
  { name: 'PrivacySettings', inject: { features: $FeatureService } },
  function PrivacySettings({ features }) {
    const { state, ...awaited } = usePrivacySettings();
    // Used twice: it is passed to the profile settings and decides whether the renaming options
    // are rendered at all.
    const canChangeNick = features.hasSomeFlagsEnabled([nickSwitchFlag]);
    if (!state) return <AwaitAnswer {...awaited} />;
    return (
      <ScrollView size="full" pb="xxxlarge">
        <ProfilePrivacySettings {...state} canChangeNick={canChangeNick} />
        {canChangeNick && <NicknameChangeOptionsSettings {...state} />}
      </ScrollView>
    );
  },
);
