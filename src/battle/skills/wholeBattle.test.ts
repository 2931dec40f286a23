import { drawSkeleton } from '@demo/art/skeletons';
import { fightBattle } from '@demo/battle/battles';
import { npcGroup } from '@demo/battle/monsters';
import { config, World } from '@demo/world';
import { afterEach, expect, test, vi } from 'vitest';
import { BATTLE_PROCESS } from '@/core/BattleGNS';
import { ConfigManager } from '@/core/ConfigManager';
import { EventKeyEnum as Event } from '@/core/EventKeyEnum';
import { Invoke } from '@/core/services';
import { engine } from '@/engine';
import { battleOf, play } from '@/testing/battle';
import { BattleData } from '../BattleData';
import { BattleStateMgr } from '../BattleStateMgr';

afterEach(() => {
  BattleStateMgr.setBattleProcess(BATTLE_PROCESS.embattle_battle);
  BattleData.reset();
  engine.scene.destroyAllChildren();
});

const drawn = (path: string) => ({ image: 'drawn.png', ...drawSkeleton(path.replace(/\.\w+$/, '')).file });

test('a whole battle is shown to its end, and then everybody stands as the report says', async () => {
  const faults = vi.spyOn(console, 'error');
  ConfigManager.getInstance().useArchive(config().archive);
  const ended = vi.fn();
  Invoke.Event.on(Event.battle_end, ended, ended);
  BattleStateMgr.setBattleProcess(BATTLE_PROCESS.backBattleing);
  const owner = new World().player('captain');
  const [queue] = owner.data.userData.commonCountData!.atkAndDefMap!['1-1'];
  // A robot of each kind.
  const atkAndDefMap = { '1-1': [{ ...queue!, reinforceIdList: [7101, 7102, 7103, 7105] }] };
  owner.changeUser({ commonCountData: { atkAndDefMap } });
  const report = fightBattle(owner, '10000', npcGroup(170, 2));
  const player = await battleOf(report, null, drawn);
  BattleData.setTimeScale(10);
  Invoke.Event.emit(Event.battle3dStart);
  for (let second = 0; second < 60 && ended.mock.calls.length === 0; second++) await play(1);
  expect([ended.mock.calls.length, faults.mock.calls]).toEqual([1, []]);
  const { fight } = player;
  const standing = player.units.fighters().filter(({ heroData }) => !fight!.isDieMecha(heroData.id));
  expect(standing.length).toBeGreaterThan(0);
  for (const { heroData, view, mecha } of standing) {
    const { id } = heroData;
    const home = player.units.getPositionById(id);
    expect([id, view, mecha.position]).toMatchObject([id, { hp: fight!.getHeroSurplusHp(id) }, home!]);
  }
});
