export { provideVideo, type VideoScreen } from './screen';
export * from './VideoClip';
export * from './VideoPlayer';
