/*
 * Draws an overview of the icons and pictures in the project, preceded by samples of icon states
 * and pressable icons. Icons and pictures are collected by file pattern at build time, so a new
 * file that matches appears without a change here. The only state is a counter for the pressable
 * samples.
 */
import { useState } from 'react';
import type { createIcon, IconProps } from '#ui/icons/create-icon.tsx';
import { IconHeart, IconSettings } from '#ui/icons/icons.ts';
import { Flex, FlexCol } from '#ui/layout/box.tsx';
import { Text } from '#ui/text/text.tsx';
import { Specimen } from '../specimen.tsx';

/**
 * Derived from the factory's return type, so it follows changes there. The import is for types
 * only and adds nothing to the running code.
 */
type Icon = ReturnType<typeof createIcon>;
/**
 * Eager loading yields the modules themselves, not functions that load them, so they can be drawn
 * at once. All exports of a matching module are rendered as icons, so such a file must export
 * nothing else; the factory's file matches the first pattern too and is therefore excluded. Vite
 * requires the patterns to be literals.
 */
const files = import.meta.glob<Record<string, Icon>>(['../../icons/*icon*.{ts,tsx}', '!../../icons/create-icon*.tsx'], {
  eager: true,
});
/**
 * Picks the default export, which is the address of the picture, and includes subfolders. The page
 * cuts the 15 characters of the folder prefix from the path, so "../../pictures/party.svg" is
 * titled "party.svg".
 */
const pictures = import.meta.glob<string>('../../pictures/**/*.svg', { eager: true, import: 'default' });

/**
 * Each entry holds just the props that differ from a plain icon. They are spread after the size on
 * the page, so an entry with its own size would override the large one.
 */
const states: Record<string, IconProps> = {
  default: {},
  highlighted: { type: 'highlighted' },
  error: { type: 'error' },
  success: { type: 'success' },
  attention: { type: 'attention' },
  active: { active: true },
  disabled: { disabled: true },
  accent: { color: 'accent' },
};

export default function IconsPage() {
  // Shared by the three samples, so pressing the large and the small icon once each shows 2.
  const [presses, setPresses] = useState(0);
  // Section titles keep what follows the last slash, such as "icons.ts". Labels lose the first
  // "Icon" in the export name, so IconHeart is shown as Heart.
  return (
    <>
      <Specimen title="States">
        <Flex gap="large" flexWrap="wrap">
          {Object.entries(states).map(([name, props]) => (
            <FlexCol key={name} alignItems="center" gap="tiny">
              <IconHeart size="large" {...props} />
              <Text type="tiny">{name}</Text>
            </FlexCol>
          ))}
        </Flex>
      </Specimen>
      <Specimen title={`To press: ${presses}`}>
        <Flex gap="base" alignItems="center">
          <IconSettings size="large" ariaLabel="Settings" onPress={() => setPresses(presses + 1)} />
          <IconSettings size="base" ariaLabel="Small settings" onPress={() => setPresses(presses + 1)} />
          <IconSettings size="large" ariaLabel="No settings" onPress={() => setPresses(presses + 1)} disabled />
        </Flex>
      </Specimen>
      {Object.entries(files).map(([file, icons]) => (
        <Specimen key={file} title={file.slice(file.lastIndexOf('/') + 1)}>
          <Flex flexWrap="wrap" rowGap="base">
            {Object.entries(icons).map(([name, Icon]) => (
              <FlexCol key={name} width={132} alignItems="center" gap="tiny">
                <Flex alignItems="center" gap="small">
                  <Icon size="minor" active />
                  <Icon size="base" active />
                  <Icon size="large" active />
                  <Icon size="large" />
                </Flex>
                <Text type="tiny" state="secondary" numberOfLines={1}>
                  {name.replace('Icon', '')}
                </Text>
              </FlexCol>
            ))}
          </Flex>
        </Specimen>
      ))}
      <Specimen title="Pictures">
        <Flex flexWrap="wrap" gap="base" alignItems="flex-end">
          {Object.entries(pictures).map(([file, source]) => (
            <img
              key={file}
              src={source}
              alt=""
              title={file.slice('../../pictures/'.length)}
              style={{ maxWidth: 352 }}
            />
          ))}
        </Flex>
      </Specimen>
    </>
  );
}
