/*
 * Checks when a picture inside a quoted or forwarded message is shown or covered, with Anna as the
 * active member. A row names the expected outcome, the case, the kind of message, who has sent the
 * outer message and who has sent the picture first. The test first queries the permissions, then
 * renders to static markup and searches the result for telling strings.
 */
import { renderToStaticMarkup } from 'react-dom/server';
import { expect, test, vi } from 'vitest';
import { Mv3ApolloProvider } from '#connection/hooks/mv3-apollo-provider.tsx';
import { canSendImages } from '#connection/operations/messenger.ts';
import { ContainerContext } from '#core/container/container-context.ts';
import { anna, ben, startMessenger } from '../testing/start-messenger.ts';
import { NestedMessageBody } from './nested-message-body.tsx';

const clara = { id: '3', nick: 'Clara' };
const picture = {
  __typename: 'ConversationImageMessageContent',
  starred: false,
  image: { url: 'cat.jpg' },
  imageAccepted: true,
  sensitiveContentClassification: 'none',
} as const;

// Anna talks to Ben, and wants to see his pictures, but not Clara's.
test.each([
  ['covered', 'Anna has forwarded Clara’s picture', 'Forwarded', anna, clara],
  ['shown', 'Anna has forwarded Ben’s picture', 'Forwarded', anna, ben],
  ['shown', 'Anna has forwarded her own picture', 'Forwarded', anna, anna],
  ['shown', 'Ben has forwarded Clara’s picture', 'Forwarded', ben, clara],
  ['shown', 'Anna has answered Ben’s picture', 'Quoted', anna, ben],
] as const)('a picture is %s if %s', async (expected, _case, kind, sender, firstSender) => {
  const { container, connection } = startMessenger();
  vi.stubGlobal('document', undefined); // components render without a page
  connection.answer(canSendImages, ({ userId }) => ({ id: userId, canSendImages: userId === ben.id }));
  // The queries finish before rendering, so that their answers are in the cache by then. Static
  // rendering runs no effects and doesn't wait for a reply. Anna isn't queried, as her own picture
  // has to be shown without a permission.
  for (const { id: userId } of [ben, clara]) await connection.currentMv3Client.query(canSendImages, { userId });
  const user = { isOnline: false, canSendImages: false, menteeStatus: null };
  const nestedMessage = { sender: { ...user, ...firstSender }, timestamp: '1', content: picture };
  const content = { __typename: `Conversation${kind}MessageContent`, starred: false, formattedText: '', nestedMessage };
  const markup = renderToStaticMarkup(
    <ContainerContext value={container}>
      <Mv3ApolloProvider>
        <NestedMessageBody
          message={{ id: '1', timestamp: '1', content: content as never }}
          sender={sender}
          receiverId={sender === anna ? ben.id : anna.id}
          conversationId="1"
          sentByActiveUser={sender === anna}
        />
      </Mv3ApolloProvider>
    </ContainerContext>,
  );
  // The label of a covered picture is looked for first, so it decides even if the file name is in
  // the markup too. If neither is found, the result is 'left out', which no row expects, so the
  // test fails.
  const isCovered = markup.includes('Bilder empfangen');
  expect(isCovered ? 'covered' : markup.includes('cat.jpg') ? 'shown' : 'left out').toBe(expected);
});
