/*
 * Shows a long list that loads more members at its end and is remembered between visits. The page
 * decides whether the list is mounted and whether it scrolls alone or within a surrounding page.
 * The inner component simulates a service that delivers 200 members after a delay, then appends 20
 * whenever the list reports its end. Which rows are drawn is written past React straight into a
 * span.
 */
import { useCallback, useEffect, useRef, useState } from 'react';
import { TextButton } from '#ui/controls/buttons/text-button.tsx';
import { Box, Flex, FlexCol } from '#ui/layout/box.tsx';
import { PersistedVirtualList } from '#ui/lists/persisted-virtual-list.tsx';
import type { RowRange, VirtualListHandle } from '#ui/lists/virtual-list.tsx';
import { UserImageView } from '#ui/media/user-image-view.tsx';
import { Text } from '#ui/text/text.tsx';
import { Specimen } from '../specimen.tsx';

interface Member {
  key: number;
  height: number;
  readMe: string;
}

const sentence = 'Mag Musik, Regen und lange Nächte im Channel. ';
/**
 * Keys continue from `from`, so a further batch must start at the number of members already known:
 * `makeMembers(200, 20)` gives keys 200 to 219. The text is repeated 0 to 3 times by the key's
 * remainder, so that rows differ in height; key 4 gets none, key 7 gets three.
 */
const makeMembers = (from: number, count: number): Member[] =>
  Array.from({ length: count }, (_, index) => ({
    key: from + index,
    height: 60,
    readMe: sentence.repeat((from + index) % 4),
  }));

/**
 * An empty `readMe` leaves out the second line altogether. The name counts from 1, so the row at
 * index 0 reads "Mitglied 1".
 */
const drawMember = ({ item, index }: { item: Member; index: number }) => (
  <Flex px="base" py="small" gap="minor" hoverBg="listHoverAtom" data-test-id="member">
    <UserImageView type={40} />
    <FlexCol flex={1} minWidth={0} justifyContent="center">
      <Text type="subtitle">{`Mitglied ${index + 1}`}</Text>
      {item.readMe && (
        <Text type="body2" state="secondary">
          {item.readMe}
        </Text>
      )}
    </FlexCol>
  </Flex>
);

/**
 * Closing unmounts the list completely, so opening it tests the return to the old position. The
 * `key` does the same on a change of mode: members are loaded afresh instead of a living list
 * getting another scroll parent.
 */
export default function LongListsPage() {
  const [isShown, setShown] = useState(true);
  const [isInPage, setInPage] = useState(false);
  return (
    <Specimen title="Loads more at its end, and opens again where it was left; also in a page that scrolls as a whole">
      <Flex gap="base">
        <TextButton text={isShown ? 'Schließen' : 'Öffnen'} onClick={() => setShown(!isShown)} />
        <TextButton text={isInPage ? 'Allein' : 'In einer Seite'} onClick={() => setInPage(!isInPage)} />
      </Flex>
      {isShown && <Members key={String(isInPage)} isInPage={isInPage} />}
    </Specimen>
  );
}

function Members({ isInPage }: { isInPage: boolean }) {
  const [members, setMembers] = useState<readonly Member[]>([]);
  // State and not a ref, because the element exists only after the first render. Setting it
  // renders again, and only then does the list get its `scrollParent`; until then the value is
  // null.
  const [page, setPage] = useState<HTMLElement | null>(null);
  const rowsReport = useRef<HTMLSpanElement>(null);
  const list = useRef<VirtualListHandle>(null);
  // Simulates the response time of the service.
  useEffect(() => {
    const timer = setTimeout(() => setMembers(makeMembers(0, 200)), 200);
    return () => clearTimeout(timer);
  }, []);
  // Written directly into the page, because a React state would render everything again with every row.
  const showRows = useCallback(({ startIndex, endIndex }: RowRange) => {
    if (rowsReport.current) rowsReport.current.textContent = `${startIndex} bis ${endIndex}`;
  }, []);
  // Reading the length from `known` lets the callback stay the same for the whole life of the
  // component and still continue with the right key, even if two calls come before the next
  // render.
  const loadMore = useCallback(() => setMembers(known => [...known, ...makeMembers(known.length, 20)]), []);
  return (
    <>
      <Flex gap="base" alignItems="center" flexWrap="wrap">
        <TextButton text="Zum Anfang" onClick={() => list.current?.scrollTo(0)} />
        <TextButton text="Zu Mitglied 100" onClick={() => list.current?.scrollToItem(100, 'center')} />
        <Text type="body2" state="secondary">
          {members.length} Mitglieder, gezeichnet <span ref={rowsReport} />
        </Text>
      </Flex>
      <Box
        innerRef={setPage}
        display={isInPage ? 'block' : 'flex'}
        height={480}
        maxWidth={480}
        bg="contentLightBg"
        borderRadius="base"
        overflow={isInPage ? 'auto' : 'hidden'}
      >
        {isInPage && <Box height={200} bg="accent" />}
        <PersistedVirtualList
          id="gallery"
          param={isInPage ? 'page' : 'alone'}
          data={members}
          renderItem={drawMember}
          listRef={list}
          scrollParent={isInPage ? page : undefined}
          gapTop="base"
          gapBottom="base"
          onRenderedItemsChanged={showRows}
          onEndReached={loadMore}
          onEndReachedThreshold={0.5}
        />
      </Box>
    </>
  );
}
