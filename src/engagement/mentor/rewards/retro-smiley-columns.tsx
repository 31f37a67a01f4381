/*
 * Shows fourteen pictures with the points that each one needs, from a fixed table. The table is
 * split into two columns once, when the module loads, and rendering maps over the result. There
 * are no props or state, so the list is the same whatever a mentor has reached.
 */
import { FormattedMessage } from '#core/i18n/formatted-message.tsx';
import { IconMentorPoints } from '#ui/icons/mentor-icons.tsx';
import { Flex, FlexCol } from '#ui/layout/box.tsx';
import { Image } from '#ui/media/image.tsx';
import retro1 from '#ui/pictures/mentor/retro-1.svg';
import retro2 from '#ui/pictures/mentor/retro-2.svg';
import retro3 from '#ui/pictures/mentor/retro-3.svg';
import retro4 from '#ui/pictures/mentor/retro-4.svg';
import retro5 from '#ui/pictures/mentor/retro-5.svg';
import retro6 from '#ui/pictures/mentor/retro-6.svg';
import retro7 from '#ui/pictures/mentor/retro-7.svg';
import retro8 from '#ui/pictures/mentor/retro-8.svg';
import retro9 from '#ui/pictures/mentor/retro-9.svg';
import retro10 from '#ui/pictures/mentor/retro-10.svg';
import retro11 from '#ui/pictures/mentor/retro-11.svg';
import retro12 from '#ui/pictures/mentor/retro-12.svg';
import retro13 from '#ui/pictures/mentor/retro-13.svg';
import retro14 from '#ui/pictures/mentor/retro-14.svg';
import { Text } from '#ui/text/text.tsx';
import { rewardsTexts } from './rewards-texts.ts';

/** The amounts are written the same way in every language. */
const steps = [
  { picture: retro1, points: '100' },
  { picture: retro2, points: '200' },
  { picture: retro3, points: '400' },
  { picture: retro4, points: '700' },
  { picture: retro5, points: '1.000' },
  { picture: retro6, points: '1.500' },
  { picture: retro7, points: '2.400' },
  { picture: retro8, points: '3.600' },
  { picture: retro9, points: '5.000' },
  { picture: retro10, points: '7.000' },
  { picture: retro11, points: '10.000' },
  { picture: retro12, points: '15.000' },
  { picture: retro13, points: '25.000' },
  { picture: retro14, points: '40.000' },
];
/**
 * Rounding up gives the first column the extra entry when the count is odd: 14 steps make 7 and 7,
 * while 15 would make 8 and 7.
 */
const half = Math.ceil(steps.length / 2);
/**
 * The order runs down the first column, from 100 to 2.400, and goes on in the second, from 3.600
 * to 40.000.
 */
const columns = [steps.slice(0, half), steps.slice(half)];

/** The smileys that a mentor earns, in order. */
export function RetroSmileyColumns() {
  // The columns may wrap, and as the first one holds the lower amounts, the list still ascends
  // when they stand below each other. A column's key is its first amount and a row's key is its
  // own, so the amounts in the table must differ from one another.
  return (
    <FlexCol gap="minor">
      <Text bold state="secondary" textAlign="center">
        <FormattedMessage id={rewardsTexts.retroSmileys} />
      </Text>
      <Flex flexWrap="wrap" gap="small">
        {columns.map(column => (
          <FlexCol key={column[0]?.points} flex={1} gap="small">
            {column.map(({ picture, points }) => (
              <Flex key={points} alignItems="center" gap="tiny">
                <Image src={picture} size={16} />
                <Text type="body2" state="secondary" style={{ whiteSpace: 'nowrap' }}>
                  <FormattedMessage id={rewardsTexts.pointsNecessary} values={{ points }} />
                </Text>
                <IconMentorPoints />
              </Flex>
            ))}
          </FlexCol>
        ))}
      </Flex>
    </FlexCol>
  );
}
