import { orderBy } from 'es-toolkit';
import type { ReinforceRecord } from '@/bag/bagData';
import { EventKeyEnum } from '@/core/EventKeyEnum';
import { holdsBack } from '@/core/GameDecorator';
import { Invoke } from '@/core/services';
import { component, type Node } from '@/engine';
import { CurEmbattleMgr } from '@/formation/CurEmbattleMgr';
import { Diza } from '@/ui/screens/Diza';
import '@/ui/widgets/starsPrefab';
import { reinforceBaseHelper } from '@/fleet/reinforce/reinforceBaseHelper';
import { reinforceHelper } from '@/fleet/reinforce/reinforceHelper';
import './battleCfgCarrierSupportItem';

const PAIR = [0, 1];
const EMPTY = [null, null];

/** The first two robots that support the current queue, beside all that there are. */
@component('battleCfgCarrierSupport')
export class battleCfgCarrierSupport extends Diza {
  start(): void {
    const { Event } = Invoke;
    Event.on(EventKeyEnum.battleCarrierSupport, this.updateSelectRobot, this);
    Event.on(EventKeyEnum.battleCarrierSupportRemove, this.removeSelectRobot, this);
    Event.on(EventKeyEnum.battleCarrierSupportlist, this.updateUI, this);
    Event.on(EventKeyEnum.battleCfgChangeQueueId, this.updateUI, this);
    this.updateUI();
  }

  updateUI(): void {
    this.upList();
    this.updateZy();
  }

  private upList(): void {
    const robots = orderBy(reinforceHelper.getReinforceList(), ['unlock', 'power', 'id'], ['desc', 'desc', 'desc']);
    this.$ui._scrollviewR.$ScrollViewE.setScrollviewDatas(robots);
    this.$ui._scrollviewR.$ScrollViewE.refresh();
  }

  private get robots(): (number | null)[] {
    const robots = CurEmbattleMgr.getCurBattleData_reinforceIdList(CurEmbattleMgr.getCurEmbattleQueueId());
    return robots.length > 0 ? robots : EMPTY;
  }

  private write(robots: (number | null)[]): void {
    CurEmbattleMgr.setCurBattleData_reinforceIdList(CurEmbattleMgr.getCurEmbattleQueueId(), robots);
  }

  private updateZy(): void {
    const { robots } = this;
    for (const i of PAIR) {
      this.updateRobotUI(this.$ui[`_kuang${i}`], robots[i] ? reinforceHelper.getRobot(robots[i]) : null);
    }
  }

  updateRobotUI(slot: Node, robot: ReinforceRecord | null): void {
    const at = (name: string): Node => slot.findDescendant(name)!;
    at('_heroNode').active = robot !== null;
    if (!robot) return;
    const { reinforceId, star, level } = robot;
    const quality = Invoke.Config.getRowAttr('reinforce_robot_make', 'id', reinforceId, 'quality');
    at('_labName').$i18nLabel.init(Invoke.Card.GetNameById(reinforceId));
    at('_labLv').$i18nLabel.init('4_reinforce42', [level]);
    at('_starsPrefab').$starsPrefab.setStar(star);
    Invoke.Loader.loadSpriteFrame(`mainScene/img/carrierPic/reinforce/name${quality}`, at('_imgName').$Sprite);
    Invoke.Loader.loadSpriteFrame(`mainScene/img/reinforce/bigImg/B_${reinforceId}`, at('_imgRobot').$Sprite);
  }

  /** Fills the first slot, or takes the place of the second robot. */
  updateSelectRobot({ id }: { id: number }): void {
    const slot = this.robots[0] && isSecondOpen() ? 1 : 0;
    this.write(this.robots.with(slot, id));
    this.updateUI();
  }

  removeSelectRobot(): void {
    this.updateZy();
  }

  @holdsBack()
  _onChangeTouchEnd(): void {
    const { robots } = this;
    if (!robots.some(Boolean) || !isSecondOpen()) return;
    this.write(robots.with(0, robots[1] ?? null).with(1, robots[0] ?? null));
    this.updateZy();
  }
}

const isSecondOpen = (): boolean => reinforceBaseHelper.isUnlockByEmpty(2);
