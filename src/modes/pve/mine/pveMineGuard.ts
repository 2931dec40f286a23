/*
 * Presents the guard of one floor with the strength it takes, the rewards and the guard's
 * line-ups, and starts the battle against it. `show` fills the view from the floor in the view's
 * data, and the challenge button checks season and strength before it passes the line-ups on to
 * `goEmbattle`. When the view becomes visible again with its floor beaten, it enters the mine and
 * passes its own removal along as the callback.
 */
import { explained } from '@/bag/ItemAmount';
import { BATTLE_MODE, BATTLE_SCENE } from '@/core/BattleGNS';
import { Invoke } from '@/core/services';
import { component, hex } from '@/engine';
import { CurEmbattleMgr } from '@/formation/CurEmbattleMgr';
import '@/bag/itemIconPrefab';
import { TooltipText } from '@/ui/overlays/TooltipText';
import { FullView } from '@/ui/screens/FullScreen';
import { showNpcGroup } from '../hub/teamUnits';
import { pveMineCfgMgr as cfg } from './pveMineCfgMgr';
import { MineBattle, pveMineHelper as mine } from './pveMineHelper';

declare module '@/engine/core/node' {
  interface Node {
    readonly $pveMineGuard: pveMineGuard;
  }
}

const QUEUES = 3;
const [ENOUGH, SHORT] = [hex('#FFFFFF'), hex('#FF3131')];

/** Whoever beats the guard of a floor may stay there. */
@component('pveMineGuard')
export class pveMineGuard extends FullView<{ lev: number }> {
  protected show({ lev }: { lev: number }): void {
    const { _labFloor, _labNeeded, _rewards } = this.$ui;
    _labFloor.$i18nLabel.init('5_pveMine_1', [lev]);
    _labNeeded.$i18nLabel.init('5_pveMine_8', [this.needed]);
    _labNeeded.$Label.color = this.isStrongEnough ? ENOUGH : SHORT;
    _rewards.$ScrollViewE.initScrollview(explained(cfg.getRewardByLev(lev) ?? []), 'itemIconPrefab');
    const groups = cfg.getNpcIdsByLev(lev) ?? [];
    // Nodes count from 1 and groups from 0: with a single group, `_queue1` shows group 0 while
    // `_queue2` and `_queue3` are hidden.
    for (let place = 1; place <= QUEUES; place++) {
      const group = groups[place - 1];
      this.$ui[`_queue${place}`].active = group !== undefined;
      if (group !== undefined) showNpcGroup(this.$ui[`_units${place}`], group);
    }
  }

  /** Whoever comes back from beating the guard goes on into the floor. */
  onOpacityByFullScreen(opacity: number): void {
    // With floor 4 on display, a highest floor of 4 is enough. `true` makes the mine choose the
    // highest floor even if the player holds a point further down.
    if (opacity > 0 && this.data && mine.getCurFloor() >= this.data.lev) mine.enter(true, () => this.node.destroy());
  }

  private get needed(): number {
    // A floor without a configured strength needs 0.
    return cfg.getCombatByLev(this.data!.lev)?.[0] ?? 0;
  }

  private get isStrongEnough(): boolean {
    return Invoke.userData.getMaxCombat() >= this.needed;
  }

  _onBtnChallengeTouchEnd(): void {
    if (!mine.isEnableTime()) {
      TooltipText.i18nShow('5_pveMine_87');
      return;
    }
    if (!this.isStrongEnough) {
      TooltipText.i18nShow('5_pveMine_8', [this.needed]);
      return;
    }
    const { lev } = this.data!;
    const npcGroup = cfg.getNpcIdsByLev(lev) ?? [];
    // A guard belongs to no point, so area and point are 0. The type makes the mine choose its
    // floor anew after the battle.
    CurEmbattleMgr.goEmbattle({
      battleScene: BATTLE_SCENE.PVE_MINE,
      battleMode: BATTLE_MODE.ATTACK,
      queueTotal: npcGroup.length,
      npcGroup,
      pveMineInfo: { type: MineBattle.guard, lev, area: 0, point: 0, onlyPlunder: 0 },
    });
  }
}
