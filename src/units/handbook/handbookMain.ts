/*
 * Lays out the entrance to four collections, each with its reminder, its lock and the screen
 * behind it. The table SHELVES drives both the drawing and the opening, so a card is described in
 * one place. The touch handlers merely name their shelf, and open() checks the lock before it
 * opens anything.
 */
import { component } from '@/engine';
import '@/player/Reminder';
import { ReminderProfessionType as Red } from '@/player/ReminderProfessionType';
import { UnlockManager } from '@/player/UnlockManager';
import { FullScreen } from '@/ui/screens/FullScreen';
import { type AnyScreen, openScreen } from '@/ui/screens/openScreen';

/** What the atlas holds, by the node of its card. */
export const SHELVES = {
  _btnHero: {
    lan: '3_basePrefab16',
    lock: '_heroLock',
    unlock: 1,
    reds: [Red.HANDBOOKPREFABALLNEWHERO],
    path: 'handbookPrefab/handbookPrefab',
  },
  _btnAll: {
    lan: 'handbook_all',
    lock: '_allLock',
    unlock: 1,
    reds: [Red.HANDBOOKPREFABALLNEWHEROS],
    path: 'heroPrefab/heroPrefab',
  },
  _btnRemains: {
    lan: '13_handbookMain_2',
    lock: '_remainsLock',
    unlock: 178,
    reds: [Red.PILOTBAG_ALLREMINDER],
    path: 'remains/remainsPrefab',
  },
  _btnBond: {
    lan: '6_fetter_10007',
    lock: '_bondLock',
    unlock: 84,
    reds: [Red.FETTEROREFAB],
    path: 'fetterPrefab/fetterPrefab',
  },
} as const;

type Shelf = keyof typeof SHELVES;

/** The hall of the atlas: the collected units, all that there are, the relics and the bonds. */
@component('handbookMain')
export class handbookMain extends FullScreen {
  start(): void {
    this.updateUI();
  }

  updateUI(): void {
    // The key is also the name of the button's node, and lock names a second node that carries the
    // unlock text.
    for (const [button, { lock, unlock, reds }] of Object.entries(SHELVES)) {
      this.$ui[button].$Reminder.refreshReminder(reds);
      const isOpen = UnlockManager.getInstance().isUnlockByCfgId(unlock);
      // Null stands for an open shelf: the lock node is hidden and its label left alone. A closed
      // one shows its condition.
      const tips = isOpen ? null : UnlockManager.getInstance().getI18nUnlockTips(unlock);
      this.$ui[lock].active = tips !== null;
      if (tips) this.$ui[lock].$i18nLabel.init(tips.string, tips.params);
    }
  }

  private open(shelf: Shelf): void {
    const { unlock, path } = SHELVES[shelf];
    // The buttons are not disabled while a shelf is locked, so the lock has to be tested again
    // here.
    if (!UnlockManager.getInstance().isUnlockOrTip(unlock)) return;
    // Spreading an empty list passes no argument at all, so only the screen behind _btnAll
    // receives 'atlas'.
    const given = shelf === '_btnAll' ? ['atlas'] : [];
    openScreen<AnyScreen>(`mainScene/prefabs/${path}`, 'TopFullScreen', ...given);
  }

  _onBtnHeroTouchEnd(): void {
    this.open('_btnHero');
  }

  _onBtnAllTouchEnd(): void {
    this.open('_btnAll');
  }

  _onBtnRemainsTouchEnd(): void {
    this.open('_btnRemains');
  }

  _onBtnBondTouchEnd(): void {
    this.open('_btnBond');
  }
}
