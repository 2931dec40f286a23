/*
 * Lists the effects that a floor has on its battle, beside the line-up. The floor comes from the
 * current line-up's parameters, read once at the start, and each effect's text is looked up by its
 * id.
 */
import { Invoke } from '@/core/services';
import { component } from '@/engine';
import { CurEmbattleMgr } from '@/formation/CurEmbattleMgr';
import { Diza } from '@/ui/screens/Diza';
import { DizaView } from '@/ui/screens/DizaView';
import { pveSnowSecretHelper } from './pveSnowSecretHelper';

/** Tells, beside a line-up, what changes the battle on its floor. */
@component('pveSnowSecretBattleBuff')
export class pveSnowSecretBattleBuff extends Diza {
  start(): void {
    const { pveFloor } = CurEmbattleMgr.getCurEmbattleParam()?.pveSceneParam ?? {};
    // Without a line-up or floor the list is empty, and the background is hidden with it.
    const buffs = pveFloor ? pveSnowSecretHelper.getFloorBuffList(pveFloor) : [];
    this.$ui._scrollview.$ScrollViewE.initScrollview(buffs, 'pveSnowSecretBuffItem');
    this.$ui._bg.active = buffs.length > 0;
  }
}

@component('pveSnowSecretBuffItem')
export class pveSnowSecretBuffItem extends DizaView<number> {
  protected show(buff: number): void {
    this.$ui._txtDesc.$i18nLabel.init(Invoke.Config.getRowAttr('fb_secret_skill', 'skill_id', buff, 'desc') ?? '');
  }
}
