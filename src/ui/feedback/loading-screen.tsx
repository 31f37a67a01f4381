export { ScreenPlaceholder as LoadingScreen } from './screen-placeholder.tsx';
