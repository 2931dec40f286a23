import { PopupView } from '@/ui/screens/Popup';

const HEIGHT = 280;
const HEIGHT_WITH_NEXT = 450;
const [REACHED, LOCKED] = ['#000000', '#ff3131'];

/** Text keys. */
interface Skill {
  name: string;
  desc: string;
}

/** The skill that takes the place of this one, and the level of what (a text key) that it takes. */
interface NextSkill {
  desc: string;
  of: string;
  level: number;
  needed: number;
}

/** The base of pop-ups that explain a skill that grows with levels. */
export abstract class SkillDetails<T> extends PopupView<T> {
  protected explain({ name, desc }: Skill, next: NextSkill | null): void {
    const { _txt_skillName, _txt_skilltype, _txt_skilldes, _img_tactics_bg, _baseAttr } = this.$ui;
    _txt_skillName.$i18nLabel.string = name;
    _txt_skilltype.$i18nLabel.string = '1_carrier_10024';
    _txt_skilldes.$i18nLabel.string = desc;
    _baseAttr.active = next !== null;
    _img_tactics_bg.height = next ? HEIGHT_WITH_NEXT : HEIGHT;
    if (next) this.explainNext(next);
  }

  private explainNext({ desc, of, level, needed }: NextSkill): void {
    const { _txt_next_skillTips, _txt_next_skilldes } = this.$ui;
    const progress = `<color=${level < needed ? LOCKED : REACHED}>(${level}/${needed})</color>`;
    _txt_next_skillTips.$i18nLabel.init('tactics_nextskill_tips', [`<LAN>${of}</LAN>`, progress]);
    _txt_next_skilldes.$i18nLabel.string = desc;
  }
}
