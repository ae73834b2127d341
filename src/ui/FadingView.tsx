export { AnimatedView as FadingView } from './AnimatedView';
