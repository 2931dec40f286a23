/*
 * Draws one row of the robot list from a robot's id and opens that robot's screen on a touch. Both
 * paths turn the id into an alias and ask `recordOf` whether there is a record for it. With a
 * record the row shows the star and the carrying unit at full opacity; without one it is faded,
 * and the touch opens a preview.
 */
import { Invoke } from '@/core/services';
import { component } from '@/engine';
import '@/bag/itemIconPrefab';
import '@/player/Reminder';
import { ReminderProfessionType as Red } from '@/player/ReminderProfessionType';
import { DizaView } from '@/ui/screens/DizaView';
import { openScreen } from '@/ui/screens/openScreen';
import '@/units/data/heroData';
import { recordOf } from './pibroData';
import type { pibroInfo } from './pibroInfo';
import { robotRow } from './pibroTables';

const [FULL, FADED] = [255, 78];

/** A companion robot of the list; all rows share the unit that is to get one. */
@component('pibroSelectItem')
export class pibroSelectItem extends DizaView<{ pibroId: number }, { heroIdAlias: string }> {
  protected show({ pibroId }: { pibroId: number }): void {
    const {
      _txt_roleName,
      _itemIconPrefab_pibro,
      _txt_noGet,
      _itemIconPrefab,
      _txt_equiped,
      _img_mask,
      _red,
      _img_new,
    } = this.$ui;
    const idAlias = Invoke.pibroData.idToAlias(pibroId);
    const robot = recordOf(idAlias);
    _txt_roleName.$i18nLabel.init(robotRow(pibroId)?.name ?? '');
    _itemIconPrefab_pibro.$itemIconPrefab.setData({ id: pibroId, fixedStar: robot?.star });
    _itemIconPrefab_pibro.opacity = robot ? FULL : FADED;
    _txt_noGet.active = !robot;
    _img_new.active = robot !== null && Invoke.pibroData.getRecordNewArr().includes(idAlias);
    // A robot that no unit carries has no alias to look up, so the lookup must be allowed to find
    // nothing; `unit` is then null and its icon is hidden.
    const unit = Invoke.heroData.getDataByIdAlias(robot?.heroIdAlias ?? '', true);
    _itemIconPrefab.active = unit !== null;
    _txt_equiped.active = _img_mask.active = Boolean(robot?.heroIdAlias);
    if (unit) _itemIconPrefab.$itemIconPrefab.setData({ id: unit.id, idAlias: unit.idAlias });
    // The reminder is keyed by alias for a robot with a record, but by numeric id for one still to
    // be unlocked.
    _red.$Reminder.refreshReminder(robot ? Red.PibroUp : Red.PibroUnlock, robot ? idAlias : pibroId);
  }

  _onTouchEnd(): void {
    const { pibroId } = this.data!;
    const { pibroData } = Invoke;
    const idAlias = pibroData.idToAlias(pibroId);
    const bPreview = !recordOf(idAlias);
    if (!bPreview) pibroData.setAddLastMap(idAlias);
    openScreen<pibroInfo>('mainScene/prefabs/pibro/pibroInfo', 'Canvas', {
      pibroIdAlias: bPreview ? pibroData.getAliasMaxPreview(pibroId) : idAlias,
      heroIdAlias: this.other!.heroIdAlias,
      bEnterHero: true,
      bPreview,
    });
    // `_img_new` is worked out in `show`, so the row is drawn again after the touch.
    this.updateUI();
  }
}
