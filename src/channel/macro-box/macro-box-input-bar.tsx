/*
 * Connects the rich text input to MacroBoxInputModel, which remembers the content and sends it.
 * The component itself holds no state: it passes the model's callbacks to the editor and tells the
 * layout below it whether the input lies at the edge of the screen.
 */
import { createInjectedComponent, declareProps } from '#core/container/injected-component.tsx';
import { $I18n } from '#core/service-ids.ts';
import { AfterSubmitBehavior } from '#ui/input/after-submit-behavior.ts';
import { RichInput } from '#ui/input/rich-input.tsx';
import { useRegisterBottomInput } from '#ui/layout/bottom-inputs.ts';
import { NativeOverlayContext, useIsInNativeOverlay } from '#ui/layout/native-overlay-context.ts';
import { MacroBoxInputModel, type MacroBoxInputProps } from './macro-box-input-model.ts';
import { macroBoxTexts } from './macro-box-texts.ts';

/** The input for a private message to the member. */
export const MacroBoxInputBar = createInjectedComponent(
  {
    name: 'MacroBoxInputBar',
    model: MacroBoxInputModel,
    inject: { i18n: $I18n },
    props: declareProps<MacroBoxInputProps & { readonly isInline: boolean }>(),
  },
  function MacroBoxInputBar({ model, i18n, user, isInline }) {
    // False while the member is writing, because the input has then moved up. The hook has to stay
    // on the left of the condition: on the right it would be skipped whenever isInline is true,
    // and React needs the same hooks on each render.
    const reachesScreenEdge = useIsInNativeOverlay() && !isInline;
    useRegisterBottomInput();
    return (
      <div className="MacroBoxInputBar">
        <NativeOverlayContext value={reachesScreenEdge}>
          <RichInput
            editorRef={model.setEditor}
            placeholder={i18n.format(macroBoxTexts.placeholder, { nick: user.nick })}
            onChange={model.handleChange}
            onSubmit={model.send}
            afterSubmitBehavior={AfterSubmitBehavior.ClearAndDismissKeyboard}
          />
        </NativeOverlayContext>
      </div>
    );
  },
);
