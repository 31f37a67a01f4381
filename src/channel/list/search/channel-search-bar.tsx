/*
 * Draws the search field with its icons and reports what the member does through callbacks. It
 * keeps no text itself: a change goes to onChange and comes back as the text prop, so the owner
 * has to store it for the field to change. The Enter key and the enter icon share onSubmit.
 */
import { useEffect, useRef } from 'react';
import { useService } from '#core/container/container-context.ts';
import { $I18n } from '#core/service-ids.ts';
import { useAriaLabel } from '#ui/controls/aria-label.ts';
import { ActivityIndicator } from '#ui/feedback/activity-indicator.tsx';
import { IconEnter } from '#ui/icons/channel-icons.ts';
import { IconClose, IconSearch } from '#ui/icons/icons.ts';
import { Flex } from '#ui/layout/box.tsx';
import { channelListTexts } from '../channel-list-texts.ts';
import { searchTexts } from './search-texts.ts';

interface ChannelSearchBarProps {
  text: string;
  /**
   * Swaps the enter icon for the activity indicator. The Enter key still calls onSubmit meanwhile,
   * so the owner has to ignore repeats, as ChannelSearchModel.submit does.
   */
  isEntering: boolean;
  onChange: (text: string) => void;
  onSubmit: () => void;
  onClose: () => void;
}

export function ChannelSearchBar({ text, isEntering, onChange, onSubmit, onClose }: ChannelSearchBarProps) {
  const i18n = useService($I18n);
  const closeLabel = useAriaLabel('close');
  const field = useRef<HTMLInputElement>(null);
  // Runs once after mounting, so later renders don't pull the focus back into the field.
  useEffect(() => field.current?.focus(), []);
  // An Enter that only confirms an input method's composition must not submit, hence the
  // isComposing check below.
  return (
    <Flex height={56} flexShrink={0} alignItems="center" pl="base" pr="small" gap="small" bg="inputFieldBg">
      <IconSearch />
      <input
        ref={field}
        className="ChannelSearchField"
        type="text"
        enterKeyHint="go"
        autoCapitalize="none"
        autoComplete="off"
        aria-label={i18n.format(channelListTexts.search)}
        value={text}
        onChange={({ target }) => onChange(target.value)}
        onKeyDown={({ key, nativeEvent }) => key === 'Enter' && !nativeEvent.isComposing && onSubmit()}
      />
      {isEntering && <ActivityIndicator color="accent" size="small" />}
      {text && !isEntering && (
        <IconEnter size="large" type="highlighted" onPress={onSubmit} ariaLabel={i18n.format(searchTexts.enter)} />
      )}
      <IconClose size="large" onPress={onClose} ariaLabel={closeLabel} />
    </Flex>
  );
}
