/*
 * Shows an accordion of questions and two cards that each highlight one piece of information. All
 * content is constant and the page keeps no state, so which answer is open is left to the
 * accordion.
 */
import { Box } from '#ui/layout/box.tsx';
import { AccordionList } from '#ui/lists/accordion-list.tsx';
import { HighlightedInfoItem } from '#ui/lists/highlighted-info-item.tsx';
import { Image } from '#ui/media/image.tsx';
import friendship from '#ui/pictures/friendship.svg';
import { Text } from '#ui/text/text.tsx';
import { Specimen } from '../specimen.tsx';

/**
 * The space at the end separates the copies when the text is repeated: three times 76 characters
 * make the 228 of the longest answer.
 */
const answer = 'Mentoren zeigen neuen Mitgliedern die Community und bekommen dafür Murvels. ';
/**
 * The middle entry has a long header and a long answer, so wrapping and differing heights can be
 * seen between two short neighbours.
 */
const questions = [
  { header: 'Was ist ein Mentor?', content: answer },
  { header: 'Wie werde ich selbst Mentor, und wie lange bleibe ich es dann?', content: answer.repeat(3) },
  { header: 'Was bekomme ich dafür?', content: answer },
];

export default function InfoListsPage() {
  // The highlighted part of a card may be any element, here once a picture and once a large
  // number. The second card leaves out the header to show the layout without one.
  return (
    <>
      <Specimen title="Questions: one answer at a time">
        <Box maxWidth={480}>
          <AccordionList items={questions} />
        </Box>
      </Specimen>
      <Specimen title="Cards with a single piece of information">
        <Box maxWidth={480}>
          <HighlightedInfoItem
            item={{
              highlightContent: <Image src={friendship} size={40} resizeMode="contain" />,
              header: 'Gemeinsam',
              textContent: <Text>{answer}</Text>,
            }}
          />
          <HighlightedInfoItem
            item={{
              highlightContent: (
                <Text type="headline" textAlign="center">
                  2
                </Text>
              ),
              textContent: <Text>{answer}</Text>,
            }}
          />
        </Box>
      </Specimen>
    </>
  );
}
