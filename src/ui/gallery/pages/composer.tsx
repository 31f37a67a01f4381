import { useState } from 'react';
import { Mv3ApolloProvider } from '#connection/hooks/mv3-apollo-provider.tsx';
import { RichInput } from '#ui/input/rich-input.tsx';
import { FlexCol } from '#ui/layout/box.tsx';
import { KeyboardAvoidance } from '#ui/layout/keyboard-avoidance.tsx';
import { ScrollView } from '#ui/layout/scroll-view.tsx';
import { Text } from '#ui/text/text.tsx';
import { noteSentText } from '../sample-smileys.ts';

/** A composer below what was written with it. */
export default function ComposerPage() {
  const [log, setLog] = useState('');
  const send = (text: string) => {
    setLog(`${log}${text}\n`);
    noteSentText(text);
  };
  return (
    <Mv3ApolloProvider>
      <FlexCol height="full" overflow="hidden">
        <KeyboardAvoidance type="shrink">
          <ScrollView flex={1} minHeight={0} p="base" data-test-id="sent">
            <Text selectable>{log}</Text>
          </ScrollView>
          <FlexCol flexShrink={0}>
            <RichInput onSubmit={send} />
          </FlexCol>
        </KeyboardAvoidance>
      </FlexCol>
    </Mv3ApolloProvider>
  );
}
