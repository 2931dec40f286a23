import './BagManager';
import '../PropertyMgr';
import '@/units/data/heroSkills';
import { isComponentValid } from '@/core/GameDecorator';
import { Invoke } from '@/core/services';
import { component, hex, type Node } from '@/engine';
import { Diza } from '@/ui/screens/Diza';
import { itemInfoOtherPrefab } from './itemInfoOtherPrefab';
import type { ItemInfoRequest } from './itemInfoPrefab';
import { showItemBanner, showItemPicture } from './itemPicture';

declare module '@/core/tables' {
  interface Tables {
    /** Pilots who can be mounted on a unit, a row for each of their levels. */
    driver: DriverRow;
  }

  interface DriverRow {
    id: number;
    lev: number;
    /** What they add to its attributes, one attribute in each record. */
    pram: readonly Readonly<Record<string, number>>[];
    /** Their combat score. */
    score: number;
    /** Ids of `skill_desc`; empty without a skill. */
    skill1: number | '';
    skill2: number | '';
    skill3: number | '';
    skill4: number | '';
  }
}

/** The prefab has so many rows of each kind. */
const ROWS = [1, 2, 3, 4];

/** Explains a pilot who can be mounted on a unit: as a pop-up, or as a part of another screen. */
@component('itemPilot')
export class itemPilot extends Diza {
  private request: ItemInfoRequest | null = null;
  private hideMask = false;

  /** With `hideMask` it has nothing around it, and can't be closed by the player. */
  setData(request: ItemInfoRequest, hideMask = false): void {
    this.request = request;
    this.hideMask = hideMask;
    if (this.isStarted) this.refresh();
  }

  start(): void {
    this.refresh();
  }

  @isComponentValid()
  refresh(): void {
    if (!this.request) return;
    const { id } = this.request;
    const { _btn_close, _bgColor, _icon, _txt_pilotName, _txt_itemPowerNum } = this.$ui;
    _btn_close.active = !this.hideMask;
    showItemBanner(_bgColor.$Sprite, id);
    showItemPicture(_icon.$Sprite, id);
    _txt_pilotName.$i18nLabel.init(Invoke.Bag.GetNameById(id));
    _txt_pilotName.color = hex(Invoke.Bag.GetColorValueById(id, true));
    const driver = Invoke.Config.getRowInfo('driver', 'id', id);
    if (!driver) return;
    _txt_itemPowerNum.$Label.string = String(driver.score);
    const skills = [driver.skill1, driver.skill2, driver.skill3].filter((skill) => skill !== '');
    for (const [i, row] of ROWS.entries()) {
      this.fill(`_attrItem${row}`, driver.pram[i], showBonus);
      this.fill(`_nodeSkill${row}`, skills[i], showSkill);
    }
  }

  private fill<T>(name: string, data: T | undefined, show: (node: Node, data: T) => void): void {
    const node = this.$ui[name];
    node.active = data !== undefined;
    if (data !== undefined) show(node, data);
  }

  _onBtn_closeTouchEnd(): void {
    this.node.destroy();
  }

  _onBtn_getTouchEnd(): void {
    if (this.request) itemInfoOtherPrefab.show({ id: this.request.id });
  }
}

function showBonus(node: Node, bonus: Readonly<Record<string, number>>): void {
  const { Loader, PropertyMgr, i18n } = Invoke;
  for (const [name, value] of Object.entries(bonus)) {
    const key = PropertyMgr.toLowerCase(name);
    Loader.loadSpriteFrame(PropertyMgr.getPropertyIcon(key), node.getChildByName('img_pro')?.$Sprite);
    const label = node.getChildByName('txt_proValue')!.$Label;
    label.string = `${i18n._getLabel(key)}：+${PropertyMgr.getDatasByAttrRate(key, value)}`;
  }
}

function showSkill(node: Node, id: number): void {
  const skill = Invoke.Config.getRowInfo('skill_desc', 'id', id);
  const [name, text] = [node.getChildByName('title')!.getChildByName('txtName')!, node.getChildByName('txt_skillDes')!];
  name.$i18nLabel.init(skill?.name ?? '');
  text.$i18nLabel.init(skill?.base_desc ?? '', skill?.value_desc.map(({ value }) => value) ?? []);
}
