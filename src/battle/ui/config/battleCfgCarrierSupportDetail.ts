import type { TextParams } from '@/core/i18nLabel';
import { Invoke } from '@/core/services';
import { component, hex } from '@/engine';
import '@/units/data/CardManager';
import { DizaView } from '@/ui/screens/DizaView';
import '@/ui/widgets/starsPrefab';
import { reinforceHelper } from '@/fleet/reinforce/reinforceHelper';
import { showRobot } from '@/fleet/reinforce/showRobot';

declare module '@/units/data/heroSkills' {
  interface SkillDescRow {
    /** A text key: how a robot with the skill joins the battle. */
    reinforce_ent_desc: string;
  }
}

interface Robot {
  id: number;
  star: number;
  level: number;
}

/** Where the skills of robots keep what fills the places in their two texts. */
const EFFECT = 0;
const ENTRY = 3;

/** What a reinforcement robot can do. */
@component('battleCfgCarrierSupportDetail')
export class battleCfgCarrierSupportDetail extends DizaView<Robot> {
  protected show(robot: Robot): void {
    const { id, star, level } = robot;
    const { Bag, Card, Config, Loader } = Invoke;
    const ui = this.$ui;
    const quality = Config.getRowAttr('reinforce_robot_make', 'id', id, 'quality');
    Loader.loadSpriteFrame(`$bundleRes/public/itemInfoColorBg/${quality}`, ui._imgBg.$Sprite);
    showRobot(ui._icon, ui._img_color, id);
    ui._starsPrefab.$starsPrefab.setStar(star);
    ui._labName.$i18nLabel.init(Card.GetNameById(id));
    ui._labName.$Label.color = hex(Bag.GetColorValueById(id, true));
    ui._labStrength.$i18nLabel.init('4_reinforce46', [level]);
    ui._labPosition.$i18nLabel.init(Card.GetlocationById(id));
    ui._labAttack.$i18nLabel.init('4_reinforce47', [this.getAggressivity(id, star, level)]);
    ui._labPower.$Label.string = String(reinforceHelper.getPower(robot));
    this.showSkill(robot);
  }

  getAggressivity(id: number | string, star: number | string, level: number | string): number {
    return reinforceHelper.getAttack({ id: Number(id), star: Number(star), level: Number(level) });
  }

  private showSkill({ id, star, level }: Robot): void {
    const { _labCd, _approach, _approachEffect } = this.$ui;
    const skills = Invoke.Config.get('reinforce_robot_skill')?.getRowsFrom2ColName('id', id, 'star', star) ?? [];
    const found = skills
      .map((row) => row.getInfo())
      .find(({ lev: [lowest, highest] }) => lowest <= level && level <= highest);
    const text = found && Invoke.Config.getRowInfo('skill_desc', 'id', found.skill);
    _labCd.active = _approach.active = _approachEffect.active = Boolean(text);
    if (!found || !text) return;
    // One list of parameters for each text, unlike those of units' skills.
    const params = text.value_desc as unknown as readonly (TextParams | undefined)[];
    _labCd.$i18nLabel.init('4_reinforce51', [found.cd]);
    _approach.$i18nLabel.init(text.reinforce_ent_desc, params[ENTRY] ?? []);
    _approachEffect.$i18nLabel.init(text.base_desc, params[EFFECT] ?? []);
  }

  _onBtnCloseTouchEnd(): void {
    this.node.destroy();
  }
}
