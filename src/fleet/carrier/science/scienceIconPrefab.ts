import { Invoke } from '@/core/services';
import { component } from '@/engine';
import { Diza } from '@/ui/screens/Diza';

declare module '@/engine/core/node' {
  interface Node {
    readonly $scienceIconPrefab: scienceIconPrefab;
  }
}

/** The icon of a skill of the ship, or its empty or locked place. The kit has it as `ScienceIcon`. */
@component('scienceIconPrefab')
export class scienceIconPrefab extends Diza {
  static readonly settings = ['showRedPoint'];

  /** Whoever shows a red dot on the icon says so. */
  showRedPoint = false;
  private itemId = 0;

  setItemId(id: number): void {
    this.itemId = id;
    this.updateIcon();
  }

  getItemId(): number {
    return this.itemId;
  }

  updateIcon(): void {
    const { _science_Icon, _img_add, _science_lock, _science_bg_mask, _skill_active } = this.$ui;
    _science_Icon.active = this.itemId !== 0;
    if (this.itemId) {
      Invoke.Loader.loadSpriteFrame(`$bundleRes/public/img/carrierSkillIcon/${this.itemId}`, _science_Icon.$Sprite);
    }
    _img_add.active = _science_lock.active = _science_bg_mask.active = false;
    _skill_active.active = true;
  }

  /** An empty place. */
  updateClean(showAdd: boolean, showLock: boolean): void {
    const { _science_Icon, _img_add, _science_lock, _science_bg_mask, _skill_active, _skill_passive } = this.$ui;
    _skill_passive.active = true;
    _img_add.active = showAdd;
    _science_lock.active = showLock;
    _skill_active.active = _science_Icon.active = _science_bg_mask.active = false;
  }

  /** The skill is there, but not the player's yet. */
  updateLock(): void {
    const { _science_lock, _science_bg_mask, _skill_active, _skill_passive } = this.$ui;
    _skill_passive.active = false;
    _skill_active.active = _science_lock.active = _science_bg_mask.active = true;
  }
}
