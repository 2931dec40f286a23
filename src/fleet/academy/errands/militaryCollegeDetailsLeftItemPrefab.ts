import { EventKeyEnum } from '@/core/EventKeyEnum';
import { Invoke } from '@/core/services';
import { component } from '@/engine';
import { DizaView } from '@/ui/screens/DizaView';
import { racePicture } from './dailyTasks';

declare module '@/core/EventManager' {
  interface EventArgs {
    [EventKeyEnum.MILITARY_COLLEGE_SELECT]: [race: number];
  }
}

interface RaceFilter {
  name: string;
  icon: string;
  race: number;
  isSelected: boolean;
}

/** Shows only the units of a race. */
@component('militaryCollegeDetailsLeftItemPrefab')
export class militaryCollegeDetailsLeftItemPrefab extends DizaView<RaceFilter> {
  protected show({ name, icon, isSelected }: RaceFilter): void {
    const { _raceIcon, _raceName, _on, _off } = this.$ui;
    Invoke.Loader.loadSpriteFrame(racePicture(icon), _raceIcon.$Sprite);
    _raceName.$i18nLabel.init(name);
    _on.active = isSelected;
    _off.active = !isSelected;
  }

  _onTouchEnd(): void {
    Invoke.Event.emit(EventKeyEnum.MILITARY_COLLEGE_SELECT, this.data!.race);
  }
}
