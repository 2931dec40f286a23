/*
 * Plays whole battles in the demo world and checks that the damage on a boss's bar ends at the
 * number the report settles. Each mode is played twice from one report, once from the start and
 * once entered after 12 skills. The scene is emptied after each test, since the widgets hang on a
 * shared canvas and the battle's state is global.
 */
import { drawSkeleton } from '@demo/art/skeletons';
import { damageOf, fightBattle } from '@demo/battle/battles';
import { npcGroup } from '@demo/battle/monsters';
import { bossLevel } from '@demo/features/modes/fortress';
import { useDemo } from '@demo/testing';
import { World } from '@demo/world';
import { afterEach, beforeAll, expect, test, vi } from 'vitest';
import { BattleData } from '@/battle/BattleData';
import { BattleStateMgr } from '@/battle/BattleStateMgr';
import { BATTLE_PROCESS } from '@/core/BattleGNS';
import { EventKeyEnum as Event } from '@/core/EventKeyEnum';
import { Invoke } from '@/core/services';
import { engine } from '@/engine';
import { battleOf, play } from '@/testing/battle';
import { login } from '@/testing/login';
import { addModeWidgets } from '../hud/modeWidgets';

await useDemo();
beforeAll(() => login());
afterEach(() => {
  BattleStateMgr.setBattleProcess(BATTLE_PROCESS.embattle_battle);
  BattleData.reset();
  engine.scene.destroyAllChildren();
});

/**
 * Stands in for skeleton files: the path loses its extension, and a skeleton is drawn for what
 * remains.
 */
const drawn = (path: string) => ({ image: 'drawn.png', ...drawSkeleton(path.replace(/\.\w+$/, '')).file });

/** By where the mode fights, and the label with the damage; none of these reaches the last tier, where it stops. */
test.each([
  ['the fortress', '15_1_7', bossLevel(1, 7).unit_id, '_hurt'],
  ['the boss campaign', '105_1_7', bossLevel(1, 7).unit_id, '_labHpProgross'],
  ['the treasure hall', '103_2_1', npcGroup(200, 2), '_labHpProgross'],
  ["an event's boss", '500_5000_1', npcGroup(160, 2), '_hurt'],
])(
  'the bar of %s ends at the damage that is settled, also when the battle was left',
  async (_, mapId, group, label) => {
    const report = fightBattle(new World().player('captain'), mapId, group);
    const shown: string[] = [];
    for (const battleSkillCount of [0, 12]) {
      BattleStateMgr.setBattleProcess(BATTLE_PROCESS.backBattleing);
      // Each round gets its own copy, so playing can't change the report that the next round and
      // `damageOf` read.
      await battleOf(structuredClone(report), { battleSkillCount }, drawn);
      const canvas = engine.scene.getChildByName('Canvas')!;
      addModeWidgets(canvas);
      // The widgets may appear with a delay, so the label is waited for before the battle starts.
      const bar = await vi.waitUntil(() => canvas.findDescendant(label));
      let isOver = false;
      const end = () => {
        isOver = true;
      };
      Invoke.Event.once(Event.battle_end, end, end);
      BattleData.setTimeScale(10);
      Invoke.Event.emit(Event.battle3dStart);
      while (!isOver) await play(1);
      // Takes the part before the slash, the damage without the tier's limit.
      shown.push(bar.$Label.string.split('/')[0]);
    }
    const damage = String(damageOf(report));
    expect(shown).toEqual([damage, damage]);
  },
);
