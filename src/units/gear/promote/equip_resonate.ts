import { Invoke } from '@/core/services';
import { component, type Node } from '@/engine';
import type { HeroRecord } from '@/units/data/HeroRecord';
import '@/bag/itemIconPrefab';
import { DizaView } from '@/ui/screens/DizaView';
import { gradeOf, RESONANCE_PLACES, type ResonanceKind, resonanceOf } from './resonance';
import './resonate_item';

const PRELOAD = '$bundleRes/public/preload/';
const FRAME = `${PRELOAD}common_frame/item_big_`;

/** Shows how the equipment of a unit resonates: by its stars, and by its strength. */
@component('equip_resonate')
export class equip_resonate extends DizaView<{ info: HeroRecord }> {
  private kind: ResonanceKind = 'star';

  start(): void {
    this.$ui._toggle1.$Toggle.isChecked = true;
    super.start();
  }

  protected show({ info }: { info: HeroRecord }): void {
    this.showUnit(info);
    this.showSlots(info);
    this.showKind(this.kind);
  }

  private showUnit({ id, star, skin }: HeroRecord): void {
    const { _heroname, _starsPrefab, _race, _color, _hero } = this.$ui;
    const { Card, Loader } = Invoke;
    _heroname.$i18nLabel.init(Card.GetNameById(id));
    _starsPrefab.$starsPrefab.setStar(star);
    Loader.loadSpriteFrame(`${PRELOAD}raceIcon/${Card.GetRaceById(id)}`, _race.$Sprite);
    Loader.loadSpriteFrame(`${PRELOAD}card/img_color_${Card.GetHeroColoreByStar(star)}`, _color.$Sprite);
    Loader.loadSpriteFrame(`$bundleRes/public/heroBust/${skin || id}`, _hero.$Sprite);
  }

  private showSlots(unit: HeroRecord): void {
    const most = { star: resonanceOf(unit, 'star').most, level: resonanceOf(unit, 'level').most };
    for (const [i, pos] of RESONANCE_PLACES.entries()) {
      const slot = this.$ui._equipNode.children[i];
      const part = (name: string) => slot.getChildByName(name)!;
      const worn = Invoke.heroData.getHeroWearEquipInfo(unit, pos);
      const piece = worn && Invoke.equipData.getDataByIdAlias(worn.idAlias, true);
      part('_img').active = !piece;
      part('_itemIconPrefab').active = part('_progressBar1').active = part('_progressBar2').active = Boolean(piece);
      part('equip_lock').active = Boolean(piece?.lock);
      part('_equip_job').$i18nLabel.init(piece ? '' : `pos${pos}`);
      const quality = piece ? (Invoke.Bag.GetColorById(piece.id) ?? 0) : 0;
      Invoke.Loader.loadSpriteFrame(FRAME + quality, slot.$Sprite);
      if (!piece) continue;
      part('_itemIconPrefab').$itemIconPrefab.setData({ id: piece.id, idAlias: piece.idAlias });
      const grade = gradeOf(piece.idAlias);
      fill(part('_progressBar1'), grade.star, most.star);
      fill(part('_progressBar2'), grade.level, most.level);
    }
  }

  private showKind(kind: ResonanceKind): void {
    this.kind = kind;
    const { reached, next, nowAttr, nextAttr } = resonanceOf(this.data!.info, kind);
    const ui = this.$ui;
    const isStar = kind === 'star';
    const isActive = reached > 0;
    ui._text1.$i18nLabel.init(isStar ? '2_10088' : '2_10086');
    ui._str.$i18nLabel.init(isStar ? '2_10091' : '2_10090');
    ui._star1.active = ui._star2.active = isStar;
    ui._level1.active = !isStar && isActive;
    ui._level2.active = !isStar;
    ui._jihuo.active = !isActive;
    ui._text1.active = isActive;
    ui._starsPrefab1.$starsPrefab.setStar(reached);
    ui._level1.$Label.string = `+${reached}`;

    for (const node of [ui._resonate_jiantou, ui._resonate_tou, ui._tanchuang_chuang]) node.active = next !== null;
    ui._max.active = next === null;
    ui._starsPrefab2.$starsPrefab.setStar(next ?? 0);
    ui._level2.$Label.string = `+${next ?? 0}`;
    const lines = (type: 1 | 2) =>
      Object.keys(type === 1 ? nowAttr : nextAttr).map((_, index) => ({
        data1: nowAttr,
        data2: nextAttr,
        index,
        type,
      }));
    ui._scrollview1.$ScrollViewE.setScrollviewDatas(lines(1));
    ui._scrollview2.$ScrollViewE.setScrollviewDatas(lines(2));
    for (const slot of ui._equipNode.children) {
      const isWorn = slot.getChildByName('_itemIconPrefab')!.active;
      slot.getChildByName('_progressBar1')!.active = isWorn && isStar;
      slot.getChildByName('_progressBar2')!.active = isWorn && !isStar;
    }
  }

  _onToggle1TouchEnd(): void {
    this.showKind('star');
  }

  _onToggle2TouchEnd(): void {
    this.showKind('level');
  }

  _onBtnCloseTouchEnd(): void {
    this.node.destroy();
  }
}

function fill(bar: Node, value: number, most: number): void {
  bar.$ProgressBar.progress = most ? Math.min(1, value / most) : 0;
  bar.getChildByName('text')!.$Label.string = `${value}/${most}`;
}
