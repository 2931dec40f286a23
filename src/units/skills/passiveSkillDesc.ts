import { Invoke } from '@/core/services';
import { component } from '@/engine';
import { DizaView } from '@/ui/screens/DizaView';

interface PassiveSkill {
  skillId: number | string;
  /** Text keys. */
  name: string;
  desc: string;
}

/** Explains a skill that always works, such as the one of a captain's skin. */
@component('passiveSkillDesc')
export class passiveSkillDesc extends DizaView<PassiveSkill> {
  protected show({ skillId, name, desc }: PassiveSkill): void {
    const { _icon, _labName, _labType, _labDesc } = this.$ui;
    Invoke.Loader.loadSpriteFrame(`$bundleRes/public/skillico/${skillId}`, _icon.$Sprite);
    _labName.$i18nLabel.init(name);
    _labType.$i18nLabel.init('1_carrier_10024');
    _labDesc.$i18nLabel.init(desc);
  }

  _onMaskTouchEnd(): void {
    this.node.destroy();
  }
}
