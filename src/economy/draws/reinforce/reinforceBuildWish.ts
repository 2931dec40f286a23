import { Invoke } from '@/core/services';
import { component } from '@/engine';
import { buildHelper } from '../buildHelper';
import '@/bag/BagManager';
import '@/bag/itemIconPrefab';
import '@/bag/itemIconSelect';
import { openScreen } from '@/ui/screens/openScreen';
import { Popup } from '@/ui/screens/Popup';
import { reinforceBuildHelper } from './reinforceBuildHelper';

const PRIVILEGE = 'mainScene/prefabs/carrierPrefab/reinforce/reinforceBuild/reinforceBuildPrivilege';

/** Chooses the robot that the privilege makes likelier. */
@component('reinforceBuildWish')
export class reinforceBuildWish extends Popup {
  private readonly robots = reinforceBuildHelper.getWishpool().map((id) => ({ id, num: 1 }));
  private chosen = 0;

  start(): void {
    this.chosen = Math.max(
      0,
      this.robots.findIndex(({ id }) => id === reinforceBuildHelper.getPrivilegeHero()),
    );
    this.$ui._labAdd.$i18nLabel.init('reinforce_45', [reinforceBuildHelper.getWishProbability() / 100]);
    this.updateUI();
  }

  protected updateUI(): void {
    const robot = this.robots[this.chosen];
    this.$ui._scrollview.$ScrollViewE.setScrollviewDatas(this.robots, {
      selectMap: { [this.chosen]: true },
      cb: (_: unknown, index: number) => this.choose(index),
    });
    if (!robot) return;
    this.$ui._itemIconPrefab.$itemIconPrefab.setData(robot);
    this.$ui._labName.$i18nLabel.init(Invoke.Bag.GetNameById(robot.id));
  }

  private choose(index: number): void {
    this.chosen = index;
    this.updateUI();
  }

  private send(): void {
    const robot = this.robots[this.chosen]?.id;
    if (!robot) return;
    if (robot === reinforceBuildHelper.getPrivilegeHero()) this.node.destroy();
    else {
      const heroList = [robot];
      buildHelper.lucky(
        { id: reinforceBuildHelper.getSummonId(), heroList },
        () => this.isValid && this.node.destroy(),
      );
    }
  }

  /** Without a wish yet, the player leaves with the one that is chosen. */
  private leave(): void {
    if (!reinforceBuildHelper.getPrivilegeHero()) this.send();
    this.node.destroy();
  }

  _onBtnOkTouchEnd(): void {
    this.send();
  }

  _onMaskTouchEnd(): void {
    this.leave();
  }

  _onBtnCloseTouchEnd(): void {
    this.leave();
  }

  /** Whoever comes from the privilege finds it beneath. */
  _onBtnPrivilegeTouchEnd(): void {
    if (!this.node.parent?.getChildByName('reinforceBuildPrivilege')) openScreen(PRIVILEGE, 'Canvas');
    this.leave();
  }
}
