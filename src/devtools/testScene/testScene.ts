/*
 * Runs a scene of buttons that open test popups, load other scenes or switch a setting on the
 * spot. On start it logs samples of the date and decimal helpers, then fills its labels and
 * pictures and sets a sprite turning. Language and battle view are kept outside the scene, in the
 * language manager and in BattleData, so the buttons read the present value there, flip it and
 * redraw what depends on it.
 */
import dayjs from 'dayjs';
import { BattleData } from '@/battle/BattleData';
import { EnumLanguage } from '@/core/EnumLanguage';
import { exact } from '@/core/exact';
import { i18nMgr } from '@/core/i18nMgr';
import { logger } from '@/core/Logger';
import { Invoke } from '@/core/services';
import { TimeTool } from '@/core/TimeTool';
import { component, loadScene } from '@/engine';
import { tween } from '@/engine/tween';
import { Diza } from '@/ui/screens/Diza';
import { openScreen } from '@/ui/screens/openScreen';
import { PopupManager } from '@/ui/screens/PopupManager';
import { showStatistics } from './statistics';

const PREFABS = 'testScene/prefabs/';
const TURN = 360;
const DIMMED = 120;
const TURN_SECONDS = 6;
const ENGLISH_ASIDE = 100;
/**
 * The literal types let the compiler check that TimeTool has a method of each name, as printDays
 * calls them by name.
 */
const REFRESH_TIMES = [
  'getLastDayServerRefreshTime',
  'getNextDayServerRefreshTime',
  'getLastWeekServerRefreshTime',
  'getNextWeekServerRefreshTime',
  'getLastMonthServerRefreshTime',
  'getNextMonthServerRefreshTime',
] as const;

/** Where developers try languages, lists, figures and red dots. */
@component('testScene')
export class testScene extends Diza {
  private _sprTestX = 0;

  start(): void {
    printDays();
    printDecimals();
    Invoke.setCurSceneName('testScene');
    // What greets players waits for the city.
    PopupManager.getInstance().holdWhileOpen(this.node);
    const { _sprTest, _labTest_i18nLab, _sprTest_i18nSpr, _testSprFlip } = this.$ui;
    // Has to be stored before the first call of speak, which places the sprite relative to it.
    this._sprTestX = _sprTest.x;
    this.speak(EnumLanguage.CN);
    this.showFlatBattle();
    _labTest_i18nLab.$i18nLabel.init('10101', ['1_', '_2']);
    _sprTest_i18nSpr.$i18nSprite.string = 'loginScene/picLogin';
    const flip = _testSprFlip.$SpriteFlip;
    // Adds 360 degrees every 6 seconds, which is 60 a second, until the tween is stopped.
    tween(flip).by(TURN_SECONDS, { rotationY: TURN }).forever().start();
  }

  private speak(language: EnumLanguage): void {
    const isEnglish = language === EnumLanguage.EN;
    i18nMgr.setLanguage(language);
    this.$ui._labTest.$Label.string = isEnglish ? '英文' : '中文';
    // Counts from the stored place and not from the present one, so that switching back and forth
    // doesn't make the sprite drift: from 50 it goes to 150 and back to 50.
    this.$ui._sprTest.x = this._sprTestX + (isEnglish ? ENGLISH_ASIDE : 0);
  }

  _onBtnTestTouchEnd(): void {
    // Any language other than English leads to English, and English leads to Chinese.
    this.speak(i18nMgr.getLanguage() === EnumLanguage.EN ? EnumLanguage.CN : EnumLanguage.EN);
  }

  _onBtnTestListTouchEnd(): void {
    openScreen(`${PREFABS}listTest`, 'Canvas');
  }

  _onBtnTestDiffListTouchEnd(): void {
    openScreen(`${PREFABS}listDiffTest`, 'Canvas');
  }

  _onBtnChatTestListTouchEnd(): void {
    openScreen(`${PREFABS}listChatTest`, 'Canvas');
  }

  _onBtnTestSpineTouchEnd(): void {
    openScreen(`${PREFABS}testSpine`, 'Canvas');
  }

  _onBtnTestHeroSkillXTouchEnd(): void {
    openScreen(`${PREFABS}testHeroSkillX`, 'Canvas');
  }

  _onBtnTestRedminderTouchEnd(): void {
    openScreen(`${PREFABS}testRedminder`, 'Canvas');
  }

  _onBtnHeroScaleTouchEnd(): void {
    openScreen(`${PREFABS}testHeroScale`, 'Canvas');
  }

  _onBtnFsmDemoTouchEnd(): void {
    openScreen(`${PREFABS}FsmDemo`, 'Canvas');
  }

  _onBtnToMainSceneTouchEnd(): void {
    // Nothing here waits for the loading; void marks the result as dropped on purpose.
    void loadScene('mainScene');
  }

  _onBtnToBattle3dSceneTouchEnd(): void {
    void loadScene('battle3dScene');
  }

  _onBtnToBattle3dCanvasTouchEnd(): void {
    void loadScene('battle3dCanvas');
  }

  _onBtnAdventureMapTouchEnd(): void {
    openScreen(`${PREFABS}adventureMap`, 'Canvas');
  }

  /** How battles are seen from now on. */
  _onBtnFlatBattleTouchEnd(): void {
    // The flag belongs to the class and not to this scene, so it outlasts the scene. That is why
    // start draws the button from it, too.
    BattleData.isFlat = !BattleData.isFlat;
    this.showFlatBattle();
  }

  private showFlatBattle(): void {
    // Full opacity stands for the flat view, the dimmed button for the other one.
    this.$ui._btnFlatBattle.opacity = BattleData.isFlat ? 255 : DIMMED;
  }

  _onBtnOpenDebugTouchEnd(): void {
    showStatistics(true);
  }

  _onBtnCloseDebugTouchEnd(): void {
    showStatistics(false);
  }
}

/** 0.9, 0.5, 0.14, 0.07 and 0.75, if they are exact. */
function printDecimals(): void {
  // Plain floating point gives 0.8999999999999999 here, 0.49999999999999994 for the difference,
  // 0.13999999999999999 for the product and 0.06999999999999999 for the quotient, so the log shows
  // whether exact removes such tails.
  logger.log('testScene', `0.7 + 0.2 = ${exact(0.7 + 0.2)}`);
  logger.log('testScene', `0.7 - 0.2 = ${exact(0.7 - 0.2)}`);
  logger.log('testScene', `0.7 * 0.2 = ${exact(0.7 * 0.2)}`);
  logger.log('testScene', `0.7 / 10 = ${exact(0.7 / 10)}`);
  logger.log('testScene', `0.74567: ${exact(0.74567).toFixed(2)}`);
}

/** When the server's day, week and month turn, for a look at the log. */
function printDays(): void {
  // One hour apart on the same date, so the logged difference tells whether the helper sees a
  // refresh between 05:30 and 06:30. The strings name no zone and are read as local time.
  const [early, late] = ['2013-02-08 05:30:26', '2013-02-08 06:30:26'].map((time) => dayjs(time).valueOf());
  logger.log('testScene', `getDayDifferenceByRefresh:${TimeTool.getDayDifferenceByRefresh(early, late)}`);
  for (const name of REFRESH_TIMES) {
    // Called through TimeTool, so that the method keeps its `this`.
    logger.log('testScene', `${name}:${dayjs(TimeTool[name]()).format('YYYY/MM/DD HH:mm')}`);
  }
}
