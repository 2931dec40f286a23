import { engine, type Node } from '@/engine';
import { Invoke } from './services';

export type SceneName = 'mainScene' | 'loginScene' | 'battleScene' | 'battle3dScene' | 'battle3dCanvas' | 'testScene';

declare module './services' {
  interface Services {
    getCurSceneName(): SceneName;
    setCurSceneName(name: SceneName): void;
  }
}

let current: SceneName = 'mainScene';
Invoke.getCurSceneName = () => current;
Invoke.setCurSceneName = (name) => {
  current = name;
};
// Battles and test scenes name themselves.
engine.events.on('scene', ({ name }: Node) => {
  if (name === 'mainScene') Invoke.setCurSceneName(name);
});
