import { Invoke } from '@/core/services';
import type { Node } from '@/engine';
import '@/bag/BagManager';
import { showItemBanner, showItemPicture } from '@/bag/itemPicture';
import { showAttribute } from '@/player/attrLine';
import '@/units/data/heroSkills';
import { driverRows } from './driverTables';

/** `DriverFacts` has so many rows of each kind. */
const ROWS = [1, 2, 3, 4];

/** Fills the kit's `DriverFacts`: who a driver is, what he adds and what he can. */
export function showDriver($ui: Record<string, Node>, id: number): void {
  const { Bag } = Invoke;
  showItemBanner($ui._bgColor.$Sprite, id);
  showItemPicture($ui._icon.$Sprite, id);
  $ui._txt_pilotName.$i18nLabel.init(Bag.GetNameById(id));
  Bag.setQualityColor($ui._txt_pilotName, id);
  const [driver] = driverRows(id);
  if (!driver) return;
  $ui._txt_itemPowerNum.$Label.string = String(driver.score);
  const skills = [driver.skill1, driver.skill2, driver.skill3].filter((skill) => skill !== '');
  for (const [i, row] of ROWS.entries()) {
    fill($ui[`_attrItem${row}`], driver.pram[i], showBonus);
    fill($ui[`_nodeSkill${row}`], skills[i], showSkill);
  }
}

function fill<T>(node: Node, data: T | undefined, show: (node: Node, data: T) => void): void {
  node.active = data !== undefined;
  if (data !== undefined) show(node, data);
}

/** An attribute with its value, as the driver's screens write them. */
export function attributeText(name: string, value: number): string {
  const { PropertyMgr, i18n } = Invoke;
  const key = PropertyMgr.toLowerCase(name);
  return `${i18n._getLabel(key)}：+${PropertyMgr.getDatasByAttrRate(key, value)}`;
}

function showBonus(node: Node, bonus: Readonly<Record<string, number>>): void {
  for (const [name, value] of Object.entries(bonus)) {
    showAttribute(Invoke.PropertyMgr.toLowerCase(name), node.getChildByName('img_pro')!);
    node.getChildByName('txt_proValue')!.$i18nLabel.string = () => attributeText(name, value);
  }
}

function showSkill(node: Node, id: number): void {
  const skill = Invoke.Config.getRowInfo('skill_desc', 'id', id);
  const [name, text] = [node.getChildByName('title')!.getChildByName('txtName')!, node.getChildByName('txt_skillDes')!];
  name.$i18nLabel.init(skill?.name ?? '');
  text.$i18nLabel.init(skill?.base_desc ?? '', skill?.value_desc.map(({ value }) => value) ?? []);
}
