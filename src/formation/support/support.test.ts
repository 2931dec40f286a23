import { useDemo } from '@demo/testing';
import { beforeAll, beforeEach, describe, expect, it } from 'vitest';
import { BATTLE_SCENE } from '@/core/BattleGNS';
import { EventKeyEnum } from '@/core/EventKeyEnum';
import { Invoke } from '@/core/services';
import { drag, type Node, tap } from '@/engine';
import { GuideNodeMgr } from '@/player/GuideNodeMgr';
import { login } from '@/testing/login';
import { open, run, stage } from '@/testing/stage';
import { CurEmbattleMgr as Cur } from '../CurEmbattleMgr';
import { embattleSupport } from './embattleSupport';
import { embattleSupportSelect } from './embattleSupportSelect';

const BUTTON = 'battleScene/prefabs/embattle/embattleSupport';
const PANEL = 'battleScene/prefabs/embattleSupport/embattleSupportSelect';
const [TURRET, DOME, SWARM] = [7101, 7102, 7103];

await useDemo();
let panel: Node;

const ui = (): Record<string, Node> => panel.getComponent(embattleSupportSelect)!.$ui;
const slot = (index: number): Node => ui()._scrollviewL.$ScrollViewE.getNodeItemByIndex(index)!;
const robots = (queueId = 1): (number | null)[] => Cur.getCurBattleData_reinforceIdList(queueId);

function tapRobot(id: number): void {
  const { $ScrollViewE } = ui()._scrollviewR;
  const index = $ScrollViewE.getScrollviewDatas<{ reinforceId: number }>().findIndex((row) => row.reinforceId === id);
  tap($ScrollViewE.getNodeItemByIndex(index)!);
  run(0.1);
}

beforeAll(() => login());

describe('the robots that support a queue', () => {
  /** The base has opened three slots. */
  beforeEach(async () => {
    Invoke.userData.getUserInfo().reinforceCultivateData = { baseLevel: 25 };
    await stage(PANEL);
    Cur.initEmbattleInfo({ battleScene: BATTLE_SCENE.PVP_TOP, queueTotal: 2 }, () => {});
    panel = await open(PANEL);
  });

  it('take the free open slots, and are taken from the other queue', () => {
    Cur.setCurBattleData_reinforceIdList(2, [DOME, null, null, null]);
    for (const id of [TURRET, DOME, SWARM, 7104]) tapRobot(id);
    expect([robots(1), robots(2)]).toEqual([
      [TURRET, DOME, SWARM, null],
      [null, null, null, null],
    ]);
    tapRobot(TURRET);
    expect(robots()).toEqual([null, DOME, SWARM, null]);
  });

  it('show on their buttons, also when a preset has replaced them', async () => {
    Cur.setCurBattleData_reinforceIdList(1, [TURRET, null, null, null]);
    const button = await open(BUTTON, 'Canvas', (node) => node.getComponent(embattleSupport)!.setData({ index: 0 }));
    const icon = button.getComponent(embattleSupport)!.$ui._icon;
    expect(icon.active).toBe(true);
    expect(GuideNodeMgr.getGuideNode('setSupportItem0')).toBe(button);
    Cur.setCurBattleData_reinforceIdList(1, [null, null, null, null]);
    Invoke.Event.emit(EventKeyEnum.embattle_update);
    expect(icon.active).toBe(false);
  });

  it('change places by dragging, but not into locked slots', () => {
    tapRobot(TURRET);
    const layer = (): Node => slot(0).findDescendant('_layer')!;
    const to = (index: number): number => slot(index).worldPosition.y - slot(0).worldPosition.y;
    drag(layer(), 0, to(3));
    expect(robots()).toEqual([TURRET, null, null, null]);
    drag(layer(), 0, to(2), 0.2);
    expect(robots()).toEqual([null, null, TURRET, null]);
  });
});
