import { useImperativeHandle, useRef } from 'react';
import { createInjectedComponent, declareProps } from '#core/container/injected-component.tsx';
import { defineTexts } from '#core/i18n/define-texts.ts';
import { isCoarsePointer } from '#core/native/pointer.ts';
import { $I18n } from '#core/service-ids.ts';
import { Box, Flex, FlexCol } from '#ui/layout/box.tsx';
import { LineDivider } from '#ui/layout/line-divider.tsx';
import { useNativeOverlayBottomInset } from '#ui/layout/native-overlay-context.ts';
import { useTheme } from '#ui/theme/theme-scope.tsx';
import { RichInputModel, type RichInputProps } from './rich-input-model.ts';
import { RichTextEditor } from './rich-text-editor.tsx';
import type { RichTextEditorHandle } from './rich-text-editor-handle.ts';
import { SendButton } from './send-button.tsx';
import { SmileyBoxContent } from './smiley-box/smiley-box-content.tsx';
import { SmileyToggle, smileyToggleInset } from './smiley-toggle.tsx';

const texts = defineTexts({
  placeholder: { id: 'CHAT_PLACEHOLDER', de: 'Schreib was Nettes...', en: 'Write a nice message...' },
});

/** The input for messages and comments, with smileys and mentions. */
export const RichInput = createInjectedComponent(
  { name: 'RichInput', model: RichInputModel, inject: { i18n: $I18n }, props: declareProps<RichInputProps>() },
  function RichInput({ model, i18n, bg = 'inputFieldBg', useModal = true, ...props }) {
    const container = useRef<HTMLDivElement>(null);
    useImperativeHandle(props.editorRef, () => model.editor as RichTextEditorHandle, [model]);
    const isLight = useTheme().id === 'light';
    const bottomInset = useNativeOverlayBottomInset();
    const { editor, ownsSmileyBox } = model;
    const { recipient, placeholder = i18n.format(texts.placeholder) } = props;
    return (
      <FlexCol flex={1} innerRef={container}>
        {isLight && <LineDivider />}
        <Flex flex={1} alignItems="center" py="tiny" pl={props.adornmentLeft ? 0 : 6} pr={6} bg={bg}>
          {props.adornmentLeft}
          <Flex
            flex={1}
            alignItems="center"
            position="relative"
            minWidth={0}
            minHeight={0}
            maxHeight={200}
            py="tiny"
            mr={6}
            style={smileyToggleInset}
          >
            {editor && <SmileyToggle editor={editor} ownsSmileyBox={ownsSmileyBox} />}
            <RichTextEditor
              ref={model.setEditor}
              label={recipient ? `${recipient}: ${placeholder}` : undefined}
              placeholder={placeholder}
              onChange={model.handleChange}
              onFocus={model.handleFocus}
              onBlur={model.handleBlur}
              onEnter={isCoarsePointer() ? undefined : model.submit}
              onFlingDown={model.closeKeyboard}
              onInputPress={model.handleInputPress}
            >
              {props.plugins?.(container)}
            </RichTextEditor>
          </Flex>
          <SendButton onSubmit={model.submit} disabled={model.isEmpty} />
        </Flex>
        {bottomInset > 0 && <Box height={bottomInset} bg={bg} />}
        {editor && <SmileyBoxContent editorRef={editor} isOwner={ownsSmileyBox} useModal={useModal} />}
      </FlexCol>
    );
  },
);
