/*
 * Lays out the variants of Text for comparison by eye: the text types, the states on several
 * backgrounds, and the single flags. The first two parts are generated from the lists at the top,
 * so a new entry there adds a sample without a change to the markup.
 */
import { Box, Flex, FlexCol } from '#ui/layout/box.tsx';
import { Text } from '#ui/text/text.tsx';
import type { TextState } from '#ui/theme/purpose-colors.ts';
import { type TextType, textTypes } from '#ui/theme/tokens.ts';
import { Specimen } from '../specimen.tsx';

/**
 * The cast is needed because Object.keys returns plain strings. A type added to the tokens appears
 * here by itself.
 */
const types = Object.keys(textTypes) as TextType[];
/**
 * The annotation rejects unknown states but doesn't notice a missing one, so a new state must be
 * added by hand.
 */
const states: TextState[] = [
  'primary',
  'secondary',
  'tertiary',
  'disabled',
  'highlighted',
  'success',
  'attention',
  'danger',
  'error',
  'white',
];
/**
 * `as const` keeps the literal names. As plain strings they would be too wide for a `bg` that
 * accepts just known colours.
 */
const surfaces = ['contentBg', 'contentLightBg', 'naviBg', 'accent', 'snackbarBackground'] as const;
/**
 * Contains all letters of the German alphabet with umlauts and ß, and is long enough to be cut off
 * in the narrow box below.
 */
const sentence = 'Schreib was Nettes: Zwölf Boxkämpfer jagen Viktor quer über den großen Sylter Deich.';

/**
 * The onPress sample toggles a class directly on the element, so no state is involved and the page
 * isn't rendered again.
 */
export default function TextPage() {
  return (
    <>
      <Specimen title="Types">
        {types.map(type => (
          <Text key={type} type={type} numberOfLines={1}>
            {type}: {sentence}
          </Text>
        ))}
      </Specimen>
      <Specimen title="States on surfaces">
        <Flex flexWrap="wrap" gap="small">
          {surfaces.map(surface => (
            <FlexCol key={surface} bg={surface} p="base" borderRadius="base" shadow="Shadow1" minWidth={150}>
              <Text bold>{surface}</Text>
              {states.map(state => (
                <Text key={state} state={state}>
                  {state}
                </Text>
              ))}
              <Text color="blue-600" darkColor="blue-200">
                own colours
              </Text>
            </FlexCol>
          ))}
        </Flex>
      </Specimen>
      <Specimen title="Flags">
        <Flex flexWrap="wrap" gap="base">
          <Text bold>bold</Text>
          <Text extraBold>extraBold</Text>
          <Text italic>italic</Text>
          <Text underline>underline</Text>
          <Text hoverUnderline>hoverUnderline</Text>
          <Text selectable>selectable</Text>
          <Text onPress={({ currentTarget }) => currentTarget.classList.toggle('highlighted')}>onPress</Text>
        </Flex>
        <Box width={260} bg="contentLightBg" p="small">
          <Text numberOfLines={2}>{sentence}</Text>
        </Box>
      </Specimen>
    </>
  );
}
