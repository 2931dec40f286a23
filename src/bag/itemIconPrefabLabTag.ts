import { component } from '@/engine';
import { Diza } from '@/ui/screens/Diza';

/** The tag on an icon, such as "rare". */
@component('itemIconPrefabLabTag')
export class itemIconPrefabLabTag extends Diza {
  setLab(key: string): void {
    this.$ui._lab.$i18nLabel.init(key);
  }
}
