/*
 * Collects with hooks what the model can't get by itself, the app's context and the background
 * colour, and passes it to an injected component. The model behind that component creates and
 * feeds the phone's view, so the page itself has at most a picture to draw.
 */
import { useState } from 'react';
import { createInjectedComponent, declareProps } from '#core/container/injected-component.tsx';
import { useTheme } from '#ui/theme/theme-scope.tsx';
import { useAppContext } from '../frame/use-app-context.ts';
import { NativeAppsWebviewModel, type NativeAppsWebviewProps } from './native-apps-webview-model.ts';

/** Reserves the space for an app that the phone draws above the client. */
export function NativeAppsWebview(props: NativeAppsWebviewProps) {
  // Fetched here because hooks work only in components, not in the model.
  const context = useAppContext(props.app);
  // a new address would reload the page
  const [background] = useState(useTheme().colors.basic.contentBg);
  return <NativeView {...props} context={context} background={background} />;
}

type NativeViewProps = NativeAppsWebviewProps & { context: ReturnType<typeof useAppContext>; background: string };

const NativeView = createInjectedComponent(
  { name: 'NativeAppsWebview', model: NativeAppsWebviewModel, props: declareProps<NativeViewProps>() },
  function NativeView({ model }) {
    if (!model.snapshot) return null;
    // The snapshot is bare base64 text, so the prefix that makes it a data URL is added here.
    return <img src={`data:image/jpeg;base64,${model.snapshot}`} alt="" style={{ width: '100%', height: '100%' }} />;
  },
);
