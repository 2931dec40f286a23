import { afterEach, beforeEach, expect, it, vi } from 'vitest';
import '@/app/AppMain';
import { logger } from '@/core/Logger';
import { heroVoiceType, musicType } from '@/core/SoundsType';
import { Invoke } from '@/core/services';
import { engine, instantiate, type NodeData, part, Skeleton, UIOpacity } from '@/engine';
import { run } from '@/testing/stage';
import { useTables } from '@/testing/tables';
import { Diza } from './screens/Diza';
import { UIHelper } from './UIHelper';

beforeEach(() => {
  useTables({
    game_sound: [
      { id: musicType.ui_hero_lvup, audio: 'levelUp', hero_id: 0 },
      { id: 2001, audio: heroVoiceType.hero_team, hero_id: 1401 },
    ],
  });
});
afterEach(() => {
  vi.restoreAllMocks();
  engine.scene.destroyAllChildren();
});

it('names a sound by its number, and says nothing of one that is missing', () => {
  const error = vi.spyOn(logger, 'error');
  expect([UIHelper.getAudioNameById(musicType.ui_hero_lvup), UIHelper.getAudioNameById(musicType.btn_main)]).toEqual([
    'levelUp',
    null,
  ]);
  expect(error).not.toHaveBeenCalled();
});

it('lets a unit speak the lines that it has', () => {
  const speak = vi.spyOn(Invoke.AudioMgr, 'playHeroVoice').mockImplementation(() => {});
  UIHelper.playHeroVoice(1401, heroVoiceType.hero_team);
  UIHelper.playHeroVoice(1401, heroVoiceType.hero_victory);
  UIHelper.playHeroVoice(1402, heroVoiceType.hero_team);
  expect(speak.mock.calls.flat().filter(Boolean)).toEqual(['1401/hero_team']);
});

it('brings in a star-up screen part by part', () => {
  const names = ['_titleBg1', '_titleBg2', '_bgTop', '_bgBottom', '_nodeStar', '_popupContent'];
  const node = instantiate(
    (
      <node is={Diza}>
        {names.map((name) => (
          <node name={name}>{part(UIOpacity)}</node>
        ))}
        <node name="_spine">
          <Skeleton />
        </node>
      </node>
    ) as NodeData,
  );
  engine.scene.addChild(node);
  engine.step(0);
  const screen = node.getComponent(Diza)!;
  const shown = () => names.filter((name) => screen.$ui[name].active);
  UIHelper.showStarUpSuccAni(screen);
  run(11 / 30);
  expect([shown(), screen.$ui._spine.$Skeleton.animation]).toEqual([['_titleBg1'], 'stand']);
  run(18 / 30);
  expect(shown()).toEqual(names.slice(1));
  expect(screen.$ui._popupContent.opacity).toBeLessThan(100);
  run(6);
  expect(names.slice(1).map((name) => screen.$ui[name].opacity)).toEqual([255, 255, 255, 255, 255]);
});
