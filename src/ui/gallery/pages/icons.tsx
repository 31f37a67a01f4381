import type { ComponentType } from 'react';
import type { IconProps } from '#ui/icons/create-icon.tsx';
import { IconHeart } from '#ui/icons/icons.ts';
import { Flex, FlexCol } from '#ui/layout/box.tsx';
import { Text } from '#ui/text/text.tsx';
import { Specimen } from '../specimen.tsx';

type Icons = Record<string, ComponentType<IconProps>>;

const files = import.meta.glob<Icons>('../../icons/*icon*.ts*', { eager: true });
const areas = Object.entries(files).map(([path, exports]) => ({
  name: path.replace(/.*\/(.*)\.tsx?/, '$1'),
  icons: Object.entries(exports).filter(([name]) => name.startsWith('Icon')),
}));

const types = ['default', 'highlighted', 'success', 'attention', 'danger', 'error'] as const;
const press = () => {};

export default function IconsPage() {
  return (
    <>
      <Specimen title="States">
        <Flex bg="contentLightBg" alignItems="center" flexWrap="wrap" gap="small" p="small" borderRadius="base">
          <IconHeart size="minor" />
          <IconHeart />
          <IconHeart size="large" />
          {types.map(type => (
            <IconHeart key={type} size="large" type={type} />
          ))}
          <IconHeart size="large" color="teal-600" />
          <IconHeart size="large" onPress={press} ariaLabel="pressable" />
          <IconHeart size="large" onPress={press} ariaLabel="active" active />
          <IconHeart size="large" onPress={press} ariaLabel="disabled" disabled />
          <IconHeart onPress={press} ariaLabel="small and pressable" />
        </Flex>
      </Specimen>
      {areas.map(({ name, icons }) => icons.length > 0 && <Area key={name} name={name} icons={icons} />)}
    </>
  );
}

function Area({ name, icons }: { name: string; icons: [string, ComponentType<IconProps>][] }) {
  return (
    <Specimen title={name}>
      <Flex flexWrap="wrap" rowGap="minor">
        {icons.map(([iconName, Icon]) => (
          <FlexCol key={iconName} width={104} alignItems="center" gap="tiny">
            <Icon size="large" />
            <Text type="tiny" state="secondary" numberOfLines={1}>
              {iconName.replace('Icon', '')}
            </Text>
          </FlexCol>
        ))}
      </Flex>
    </Specimen>
  );
}
