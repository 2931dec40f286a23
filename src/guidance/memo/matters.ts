import { BATTLE_SCENE } from '@/core/BattleGNS';
import type { TextParams } from '@/core/i18nLabel';
import type { ParentMode } from '@/core/loader/LoaderManager';
import { openWanted } from '@/ui/screens/openScreen';

/** A text key and what fills its places. */
export interface Words {
  string: string;
  params?: TextParams;
}

/** Something that waits for the player now. */
export interface Matter {
  title: string;
  /** Without a detail the one before stays. */
  detail?: Words;
  open(): void;
}

/** What the timed modes say of themselves. Each mode sets its own, in its helper. */
export const memoFacts = {
  /** The round of the cross-server duel, while one is fought. */
  duelRound: (): Words | null => null,
  /** How many players are left in the elite championship; 0 while none is played. */
  eliteSize: (): number => 0,
  /** A run in the fortress, by a team or alone, waits for the choice of a skill. */
  isFortWaiting: (): boolean => false,
  isSoloFortWaiting: (): boolean => false,
};

const ELITE_ROUNDS: Record<number, Words> = {
  64: { string: '5_pvpElite702', params: ['64'] },
  8: { string: '5_pvpElite702', params: ['8'] },
  4: { string: '5_pvpElite705' },
  2: { string: '5_pvpElite703' },
};

const DUEL = 'mainScene/prefabs/pvpDuel/pvpDuel';
const ELITE = 'mainScene/prefabs/pvpElite/pvpElite';

/** Opens a screen and has it do one thing. */
function open(path: string, layer: ParentMode, method: string, argument: unknown): void {
  const name = path.slice(path.lastIndexOf('/') + 1);
  openWanted(path, layer, (node) => {
    const screen = node.getComponent(name) as unknown as Record<string, (argument: unknown) => void>;
    screen[method](argument);
  });
}

const fort = (scene: BATTLE_SCENE): Matter => ({
  title: '5_pveFASelectSkill_3',
  detail: { string: '5_pveFASelectSkill_6' },
  open: () => open('mainScene/prefabs/pveFortressAssault/pveFASelectSkill', 'Canvas', 'setBattleScene', scene),
});

/** The first matter that applies. */
export function currentMatter(): Matter | null {
  const round = memoFacts.duelRound();
  if (round) {
    const interact = () => open(DUEL, 'TopFullScreen', 'setSelectTab', 'interact');
    return { title: '5_pvpDuel2', detail: round, open: interact };
  }
  const size = memoFacts.eliteSize();
  if (size) {
    const interact = () => open(ELITE, 'TopFullScreen', 'setSelectTab', 'interact');
    return {
      title: '5_pvpElite7',
      detail: size > 64 ? { string: '5_pvpElite24' } : ELITE_ROUNDS[size],
      open: interact,
    };
  }
  if (memoFacts.isFortWaiting()) return fort(BATTLE_SCENE.PVE_FORT);
  if (memoFacts.isSoloFortWaiting()) return fort(BATTLE_SCENE.PVE_SOLO_FORT);
  return null;
}
