export * from './AudioClip';
export * from './AudioSource';
export { provideSound, type Sound } from './sound';
