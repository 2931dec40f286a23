/*
 * Fills the nodes that describe one robot, from its record, its table row and the row of its
 * current star. It also holds `attrLines`, which merges the names of two attribute maps: from { a:
 * 5 } and { a: 7, b: 2 } it makes a line for `a` from 5 to 7 and one for `b` from 0 to 2. Without
 * a second map `next` stays undefined.
 */
import { Invoke } from '@/core/services';
import type { Node } from '@/engine';
import '@/player/attrLine';
import '@/bag/BagManager';
import { showItemBanner, showItemPicture } from '@/bag/itemPicture';
import type { AttrMap } from '@/units/data/HeroRecord';
import { getSkillDescI18n } from '@/units/data/heroSkills';
import '@/ui/widgets/starsMaxPrefab';
import { recordOf } from './pibroData';
import { pibroHelper } from './pibroHelper';
import { robotRow, starRow } from './pibroTables';

/** The attributes of a map for a list of `attrLine`s; those of `next` that are new begin at 0. */
export const attrLines = (now: AttrMap, next?: AttrMap) =>
  Object.keys({ ...now, ...next }).map((name) => ({ name, value: now[name] ?? 0, next: next && (next[name] ?? 0) }));

/** Fills the kit's `RobotFacts`: what a companion robot is, gives and can. */
export function showPibro($ui: Record<string, Node>, idAlias: string): void {
  const robot = recordOf(idAlias);
  // Without a record nothing is touched, so the nodes keep what they showed before.
  if (!robot) return;
  const { id, star } = robot;
  const row = robotRow(id);
  $ui._labName.$i18nLabel.init(row?.name ?? '');
  Invoke.Bag.setQualityColor($ui._labName, id);
  showItemBanner($ui._bgColor.$Sprite, id);
  showItemPicture($ui._icon.$Sprite, id);
  $ui._txt_itemPowerNum.$Label.string = String(pibroHelper.getPibroCombat(idAlias));
  $ui._starsMaxPrefab.$starsMaxPrefab.setData({ star, max: row?.star });

  // The skill belongs to the star, not to the robot, so a new star can change name, icon and
  // description alike.
  const skill = starRow(id, star)?.skill ?? 0;
  const { string, params } = getSkillDescI18n(skill);
  const { name = '', icon = '' } = Invoke.Config.getRowInfo('skill_desc', 'id', skill, true) ?? {};
  $ui._labSkillName.$i18nLabel.init(name);
  $ui._labSkillDesc.$i18nLabel.init(string, params);
  Invoke.Loader.loadSpriteFrame(`$bundleRes/public/skillico/${icon}`, $ui._imgSkillIcon.$Sprite);
  // Attributes with the value 0 are left out.
  const given = attrLines(pibroHelper.getPibroAttr(idAlias)).filter(({ value }) => value);
  $ui._scrollviewAttr1.$ScrollViewE.initScrollview(given, 'attrLine');
}
