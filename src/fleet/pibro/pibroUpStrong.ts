/*
 * Shows the strength levels of a robot's attribute groups and their total on the way to the next
 * resonance. Since the outcome of strengthening isn't known beforehand, the button copies the
 * levels first, and `celebrate` compares that copy with the record once the request is done. A
 * label then floats up over each group that gained.
 */
import { Invoke } from '@/core/services';
import { cloneNode, component } from '@/engine';
import { tween } from '@/engine/tween';
import { showAttribute } from '@/player/attrLine';
import { ReminderProfessionType as Red } from '@/player/ReminderProfessionType';
import { nodes } from '@/ui/screens/nodes';
import { openScreen } from '@/ui/screens/openScreen';
import { recordOf } from './pibroData';
import { pibroHelper } from './pibroHelper';
import type { pibroResonance } from './pibroResonance';
import { robotRow } from './pibroTables';
import { RobotTab } from './RobotTab';

const GROUPS = 5;
/** A gain appears over its group and rises. */
const FLOAT = { from: 60, by: 40, seconds: 0.6 };

/** Strengthens the groups of a robot's attributes; which of them, chance decides. */
@component('pibroUpStrong')
export class pibroUpStrong extends RobotTab {
  start(): void {
    // This label is just a template for the clones made in `celebrate`, so it stays hidden itself.
    this.$ui._labAddLv.active = false;
    super.start();
  }

  private get groups() {
    return nodes(this.$ui, '_pibroUpStrongItem', GROUPS);
  }

  protected show(): void {
    const { robot } = this;
    const { _labTotalLevel, _progressBar, _labResonanceLv, _btnUp } = this.$ui;
    const total = pibroHelper.getStrongTotalLevel(robot);
    const next = pibroHelper.getStrongResonanceNextLv(robot);
    this.showPrice(pibroHelper.getCostUpStrong(robot));
    _labTotalLevel.$i18nLabel.init('1_pibroUp_23', [`${total}/${next}`]);
    // A total of 30 on the way to 40 fills the bar to 0.75. When `next` isn't above 0 the bar is
    // full, which also avoids dividing by zero.
    _progressBar.$ProgressBar.progress = next > 0 ? Math.min(1, total / next) : 1;
    _labResonanceLv.$i18nLabel.init('1_pibroUp_32', [pibroHelper.getStrongResonanceLv(robot)]);
    _btnUp.$Reminder.refreshReminder(Red.PibroUpStrong, robot);
    this.showGroups();
  }

  private showGroups(): void {
    const { id = 0, strongAttrLev = [] } = recordOf(this.robot) ?? {};
    const most = robotRow(id)?.upgrade_lev_max ?? 0;
    for (const [i, group] of this.groups.entries()) {
      const level = strongAttrLev[i] ?? 0;
      // The helper counts groups from 1, the record's list from 0. Just the first attribute of a
      // group is shown; a group without one gets an empty key, for which the picture is left
      // alone.
      const [key, value] = Object.entries(pibroHelper.getStrongAttr(this.robot, i + 1))[0] ?? ['', 0];
      const part = (name: string) => group.getChildByName(name)!;
      if (key) showAttribute(key, part('_spr'));
      part('_labLevel').$Label.string = level >= most ? 'MAX' : `Lv.${level}`;
      part('_labAttrName').$i18nLabel.init(key);
      part('_labAttrValue').$Label.string = key && Invoke.PropertyMgr.getDatasByAttrRate(key, value);
    }
  }

  _onBtnUpTouchEnd(): void {
    // A copy is needed, as a reference to the record's own list would show no gain if that list
    // were changed in place.
    const before = [...(recordOf(this.robot)?.strongAttrLev ?? [])];
    this.develop(pibroHelper.getCostUpStrong(this.robot), pibroHelper.strong, () => this.celebrate(before));
  }

  private celebrate(before: readonly number[]): void {
    for (const [i, level] of (recordOf(this.robot)?.strongAttrLev ?? []).entries()) {
      // With levels 3 and 5 before and 3 and 7 after, the first group is passed over and the
      // second shows "+2".
      const gain = level - (before[i] ?? 0);
      if (gain <= 0) continue;
      const { _labAddLv } = this.$ui;
      const label = cloneNode(_labAddLv);
      const { x, y } = this.groups[i];
      _labAddLv.parent!.addChild(label);
      // The clone starts 60 above its group and ends 100 above it, where it is destroyed so that
      // labels don't pile up.
      Object.assign(label, { active: true, x, y: y + FLOAT.from });
      label.$Label.string = `+${gain}`;
      tween(label)
        .to(FLOAT.seconds, { y: label.y + FLOAT.by })
        .call(() => label.destroy())
        .start();
    }
  }

  _onBtnAttrTouchEnd(): void {
    openScreen<pibroResonance>('mainScene/prefabs/pibro/pibroResonance', 'Canvas', { pibroIdAlias: this.robot });
  }
}
