import { showPrice } from '@/bag/amountStrip';
import { itemInfoPrefab } from '@/bag/itemInfoPrefab';
import { isComponentValid } from '@/core/GameDecorator';
import { Invoke } from '@/core/services';
import { component, hex } from '@/engine';
import { ReminderProfessionType as Red } from '@/player/ReminderProfessionType';
import { TooltipText } from '@/ui/overlays/TooltipText';
import { openScreen } from '@/ui/screens/openScreen';
import { Popup } from '@/ui/screens/Popup';
import { collectHelper } from '../collectHelper';
import { SCORE_KINDS } from '../collectTables';
import './collectClubLine';
import type { collectClubEffects } from './collectClubEffects';

const ENOUGH = hex('#b9df1b');
const SHORT = hex('#ff3131');
/** There is only one so far. */
const TYPE = 1;

/** The club of collectors, whose levels take a good collection and strengthen all units. */
@component('collectClub')
export class collectClub extends Popup {
  start(): void {
    this.$ui._btnUp.$Reminder.refreshReminder(Red.collectClubUpByType, TYPE);
    this.updateUI();
  }

  @isComponentValid()
  protected updateUI(): void {
    const { _labLevel, _labTitle, _effects, _levelUp, _costs } = this.$ui;
    const level = collectHelper.getClubLvByType(TYPE);
    const isMax = collectHelper.isMaxLvClubType(TYPE);
    _labLevel.$Label.string = `Lv.${level}`;
    _labTitle.$i18nLabel.init(isMax ? '5_collect_29' : '5_collect_25');
    const lines = collectHelper.getClubTypeDesc(TYPE, isMax ? level : level + 1);
    _effects.$ScrollViewE.setScrollviewDatas(lines.map((words) => ({ ...words, color: '#e8f1f7' })));
    _levelUp.active = !isMax;
    showPrice(_costs, collectHelper.getClubUpNeed(TYPE).need);
    this.showScores();
  }

  private showScores(): void {
    const [have, need] = [collectHelper.statisticsScore(), collectHelper.getClubUpNeed(TYPE)];
    for (const kind of SCORE_KINDS) {
      const { iconPath, name } = collectHelper.getScoreShowInfo(kind);
      Invoke.Loader.loadSpriteFrame(iconPath, this.$ui[`_icon_${kind}`].$Sprite);
      this.$ui[`_name_${kind}`].$i18nLabel.init(name);
      const { $Label } = this.$ui[`_lab_${kind}`];
      $Label.string = `${have[kind]}/${need[kind]}`;
      $Label.color = have[kind] >= need[kind] ? ENOUGH : SHORT;
    }
  }

  _onBtnUpTouchEnd(): void {
    if (itemInfoPrefab.checkCountShow(collectHelper.getClubUpNeed(TYPE).need)) return;
    if (collectHelper.lacksScore(TYPE)) {
      TooltipText.i18nShow('5_collect_28');
      return;
    }
    collectHelper.clubLevelUp({ type: TYPE }, () => {
      TooltipText.i18nShow('1_reversi_10035');
      this.updateUI();
    });
  }

  _onBtnAllTouchEnd(): void {
    openScreen<collectClubEffects>('mainScene/prefabs/collect/collectClub/collectClubEffects', 'Canvas', TYPE);
  }
}
