/*
 * Renders the input bar of a conversation: the quoted message on top, the camera button and the
 * rich text field below. Text, quote and camera state come from ConversationInputModel, whose
 * functions are passed down as callbacks. Typing reaches the model through onChange, submitting
 * through sendText, and the last editor state through ReportLastState when the field goes away, so
 * that a new field can restore it from the draft.
 */
import { useLexicalComposerContext } from '@lexical/react/LexicalComposerContext';
import type { EditorState } from 'lexical';
import { useLayoutEffect, useState } from 'react';
import { createInjectedComponent, declareProps } from '#core/container/injected-component.tsx';
import { defineTexts } from '#core/i18n/define-texts.ts';
import { $I18n } from '#core/service-ids.ts';
import { InputBarPlugins } from '#shell/autocomplete/input-bar-plugins.tsx';
import { IconCamera } from '#ui/icons/profile-icons.ts';
import { RichInput } from '#ui/input/rich-input.tsx';
import { useRegisterBottomInput } from '#ui/layout/bottom-inputs.ts';
import { Box } from '#ui/layout/box.tsx';
import { NativeOverlayContext, useIsInNativeOverlay } from '#ui/layout/native-overlay-context.ts';
import { ZIndexLayer } from '#ui/theme/tokens.ts';
import { ConversationInputModel, type ConversationInputProps } from './conversation-input-model.ts';
import { InputBarQuoteExtension } from './input-bar-quote-extension.tsx';
import { InputUsage } from './input-usage.tsx';

const texts = defineTexts({ camera: { id: 'conversation.send-image', de: 'Bild senden', en: 'Send picture' } });

interface InputViewProps extends ConversationInputProps {
  autoFocus: boolean;
  indent: boolean;
  isInMiniChat: boolean;
  /** Called with the height by which the quoted message covers the area above the input, in px. */
  onQuoteHeightChange: (height: number) => void;
}

/** Keeps snackbars above the input at the bottom of the screen. */
function BottomInput() {
  useRegisterBottomInput();
  return null;
}

/** The input field of a conversation. */
export const ConversationInput = createInjectedComponent(
  {
    name: 'ConversationInput',
    model: ConversationInputModel,
    inject: { i18n: $I18n },
    props: declareProps<InputViewProps>(),
  },
  function ConversationInput({ model, i18n, partner, autoFocus, indent, isInMiniChat, onQuoteHeightChange }) {
    const { quotedMessage, u16CameraState, handleCameraClick } = model;
    // The mini chat doesn't count as being in the overlay. The hook stands left of && so that it
    // runs on every render, as React requires.
    const isInNativeOverlay = useIsInNativeOverlay() && !isInMiniChat;
    // Fixed at the first render. The draft appears and vanishes while the member types, and
    // reading it anew would change autoFocus along with it.
    const [hadDraft] = useState(model.hasDraft);
    // The key on the quote remounts the preview when a different message is quoted, so it slides
    // in again and is tracked anew. The field's own zIndex layer lets the preview come up from
    // behind it.
    return (
      <Box position="relative" flexShrink={0}>
        {!isInMiniChat && <BottomInput />}
        {quotedMessage && (
          <InputBarQuoteExtension
            key={quotedMessage.id}
            quotedMessage={quotedMessage}
            indent={indent}
            clearQuote={model.clearQuote}
            onHeightChange={onQuoteHeightChange}
          />
        )}
        <Box position="relative" zIndex={ZIndexLayer.HIGHEST_CONTENT} shadow="Shadow3">
          <NativeOverlayContext value={isInNativeOverlay}>
            <RichInput
              editorRef={model.setEditor}
              recipient={partner.nick}
              adornmentLeft={
                // dimmed for members who are too young; pressing it still explains why
                <Box style={{ opacity: u16CameraState === 'normal' ? undefined : 0.4 }}>
                  <IconCamera size="large" ariaLabel={i18n.format(texts.camera)} onPress={handleCameraClick} />
                </Box>
              }
              onChange={model.onChange}
              onSubmit={model.sendText}
              autoFocus={hadDraft || autoFocus}
              plugins={anchor => (
                <>
                  <InputBarPlugins anchor={anchor} />
                  <InputUsage />
                  <ReportLastState onUnmount={model.keepCaret} />
                </>
              )}
            />
          </NativeOverlayContext>
        </Box>
      </Box>
    );
  },
);

/** Reports the last state of the editor when it is unmounted, including the caret. */
function ReportLastState({ onUnmount }: { onUnmount: (state: EditorState) => void }) {
  const [editor] = useLexicalComposerContext();
  // The cleanup reads the state at the moment of unmounting, not the one at mounting. It also runs
  // when onUnmount changes, so the callback needs a stable identity, which keepCaret has as a
  // field of the model.
  useLayoutEffect(() => () => onUnmount(editor.getEditorState()), [editor, onUnmount]);
  return null;
}
