/*
 * Checks which music is chosen for what stands on the screen. Each test enters the main scene,
 * puts bare nodes with the names of real screens into its layers, fires the event that asks for a
 * new choice and reads the name handed to `playMusic`. That method is replaced, so nothing sounds
 * and its calls are the result.
 */
import { beforeEach, expect, it, vi } from 'vitest';
import { EventKeyEnum } from '@/core/EventKeyEnum';
import { engine, loadScene, Node } from '@/engine';
import { useTables } from '@/testing/tables';
import { AppMain } from './AppMain';
import '@/core/ownAssets';
import { BGMType } from '@/core/SoundsType';

const playMusic = vi.spyOn(AppMain.Invoke.AudioMgr, 'playMusic').mockImplementation(() => {});
const { Event } = AppMain.Invoke;

let canvas: Node;
async function enterMainScene(): Promise<void> {
  canvas = (await loadScene('mainScene')).getChildByName('Canvas')!;
  // The real city isn't needed; activating the node brings it.
  canvas.getChildByName('_baseRoot')!.active = false;
  // One frame lets the scene's components start, so that they listen before a test sends its
  // event.
  engine.step(0);
}
beforeEach(async () => {
  // Each track is named like its key in the enum, so the tests can expect "bgm_home" rather than
  // an id.
  useTables({ game_sound: Object.entries(BGMType).map(([audio, id]) => ({ id, audio })) });
  await enterMainScene();
  playMusic.mockClear();
});

const put = (layer: string, name: string, active = true): Node => {
  const node = new Node(name);
  node.active = active;
  canvas.getChildByName(layer)!.addChild(node);
  return node;
};

/** The track after something has changed on the screen; null if the music was left alone. */
function track(): string | null {
  playMusic.mockClear();
  Event.emit(EventKeyEnum.AUTO_BGM_TRIGGER);
  // The choice is put off to the next frame, so without this step no call would be there yet.
  engine.step(0);
  return playMusic.mock.lastCall?.[0] ?? null;
}

it('plays what fits the topmost screen that has music of its own', () => {
  const city = put('_baseRoot', 'basePrefab');
  expect(track()).toBe('bgm_home');
  put('_nodeTop', 'pvpPrefab');
  // The bag lies on top but has no track of its own, so the arena below it still decides.
  put('_nodeTop', 'bagPrefab');
  expect(track()).toBe('bgm_arena');
  put('_nodeTop', 'heroPrefab');
  expect(track()).toBe('bgm_hero');
  canvas.getChildByName('_nodeTop')!.destroyAllChildren();
  city.active = false;
  put('_baseRoot', 'adventurePrefab');
  expect(track()).toBe('bgm_adventure');
});

it('leaves the music alone at the login and while a battle loads or runs', () => {
  const login = put('_nodeLoginLoad', 'loginPrefab');
  expect(track()).toBeNull();
  login.active = false;
  // With neither city nor adventure in the base layer, the choice falls back to the adventure
  // track.
  expect(track()).toBe('bgm_adventure');
  const loading = put('_nodeBattle3dLoad', 'battle3dLoad');
  expect(track()).toBeNull();
  loading.destroy();
  // The loading node is gone by now, so the silence that follows comes from the scene's name
  // alone.
  AppMain.Invoke.setCurSceneName('battleScene');
  expect(track()).toBeNull();
});

it('lives on in the next scene, alone, and plays what fits there', async () => {
  const [root] = engine.scene.children.filter(({ name }) => name === 'GameRoot');
  await enterMainScene();
  expect(engine.scene.children.filter(({ name }) => name === 'GameRoot')).toEqual([root]);
  // One call in all: the newly loaded root destroys itself and must not play a second time.
  expect(playMusic.mock.calls).toEqual([['bgm_adventure']]);
});
