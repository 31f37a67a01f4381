/*
 * Shows the components of `#ui/classic`: dividing lines, backgrounds, a scrolling list and text
 * inputs. These take plain style objects and raw colours such as '#8884' where the other controls
 * take tokens. Nearly everything is static. Only the list has a state, because its behaviour shows
 * when a line is added.
 */
import { Fragment, useState } from 'react';
import { BackgroundView } from '#ui/classic/background-view.tsx';
import { Divider } from '#ui/classic/divider.tsx';
import { LineDividerWithText } from '#ui/classic/line-divider-with-text.tsx';
import { PlainScrollView } from '#ui/classic/plain-scroll-view.tsx';
import { PlainTextInput } from '#ui/classic/plain-text-input.tsx';
import { Column, Row } from '#ui/classic/row-column.tsx';
import { TextButton } from '#ui/controls/buttons/text-button.tsx';
import { IconSearch } from '#ui/icons/icons.ts';
import partyPicture from '#ui/pictures/party.svg';
import { Text } from '#ui/text/text.tsx';
import { Specimen } from '../specimen.tsx';

/**
 * All five backgrounds share this size, so that only the way the picture is fitted differs. The
 * first one with a picture names no resize mode and shows the default beside 'contain', 'stretch'
 * and 'center'.
 */
const box = { width: 96, height: 64 };

export default function ClassicPage() {
  // The number of lines in the list, which is rebuilt from it on each render. A press on 'Noch
  // eine' turns 8 into 9 and appends 'Zeile 9' at the end. As the column is fixed at 120 px,
  // further lines soon exceed it, and `autoScroll` has to bring the new one into view.
  const [lines, setLines] = useState(8);
  return (
    <>
      <Specimen title="Lines with a text">
        <LineDividerWithText text="HEUTE" lineStyle="none" />
        <LineDividerWithText text="NEUE NACHRICHTEN" lineStyle="dashed" colorPreset="accent" />
        <LineDividerWithText text="GESTERN" />
        <LineDividerWithText text="ACHTUNG" colorPreset="attention" transparentBadge lineStyle="dotted" />
      </Specimen>
      <Specimen title="Plain lines, across a row and along it">
        <Row style={{ gap: 16, height: 24 }}>
          {(['solid', 'dashed', 'dotted'] as const).map(lineStyle => (
            <Fragment key={lineStyle}>
              <Text>{lineStyle}</Text>
              <Divider lineStyle={lineStyle} rawColor="accent" />
              <Divider lineStyle={lineStyle} fluid />
            </Fragment>
          ))}
        </Row>
      </Specimen>
      <Specimen title="Backgrounds">
        <Row style={{ gap: 8, flexWrap: 'wrap' }}>
          <BackgroundView style={box} backgroundGradient={['gold', 'tomato']} />
          <BackgroundView style={box} backgroundImage={partyPicture} backgroundColor="#8884" />
          {['contain', 'stretch', 'center'].map(mode => (
            <BackgroundView
              key={mode}
              style={box}
              backgroundImage={partyPicture}
              backgroundResizeMode={mode}
              backgroundColor="#8884"
            />
          ))}
        </Row>
      </Specimen>
      <Specimen title="A list that keeps its end in sight">
        <Column style={{ height: 120 }} backgroundColor="#8882">
          <PlainScrollView autoScroll>
            {Array.from({ length: lines }, (_, line) => (
              // biome-ignore lint/suspicious/noArrayIndexKey: the lines never change their order
              <Text key={line}>{`Zeile ${line + 1}`}</Text>
            ))}
          </PlainScrollView>
        </Column>
        <Row>
          <TextButton text="Noch eine" onClick={() => setLines(lines + 1)} />
        </Row>
      </Specimen>
      <Specimen title="Plain text input">
        <PlainTextInput placeholder="Enter URL" label="URL" />
        <PlainTextInput placeholder="Enter URL" label="URL" bordered icon={<IconSearch />} />
        <PlainTextInput value="kein://guter wert" label="URL" invalidInput />
      </Specimen>
    </>
  );
}
