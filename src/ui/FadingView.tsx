export { default as FadingView } from './AnimatedView';
