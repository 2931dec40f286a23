/*
 * Lays out the hub of game modes as a grid of two lines with three cards each. The order of one
 * list decides a card's place and its pictures. HUB_CARDS is imported as a type only, so it checks
 * the names without being loaded from here.
 */
import { HomeButton, Image, ModeCard, Screen } from '@kit';
import type { HUB_CARDS } from '@/modes/pve/hub/hubCards';
import { pveForeverItem } from '@/modes/pve/hub/pveForeverItem';
import { pvePrefab } from '@/modes/pve/hub/pvePrefab';
import { animFloat } from '@/ui/motion/animFloat';

const CARD = { width: 376, height: 282 } as const;
const NAMES = { button: '_bg', lock: '_nodeLock', title: '_labTitle', tip: '_labUnlockTip' };

/** In their places, line by line. */
const CARDS: readonly (keyof typeof HUB_CARDS)[] = [
  '_btnPhantomHall',
  '_btnMagicianTrial',
  '_btnDemonPalace',
  '_btnMemoryCorridor',
  '_btnKingdomTour',
  '_btnKnightExp',
];

/**
 * For i = 4 the card lands at x 394 * (1 - 1) = 0 and y -178 and takes the pictures hub_5.
 * Reordering the list therefore gives the modes other pictures too.
 */
export default (
  <Screen title="pve_hub" background="public/img/bg/deck" bar={<HomeButton />} is={pvePrefab}>
    {CARDS.map((name, i) => (
      <ModeCard name={name} {...CARD} names={NAMES} x={394 * ((i % 3) - 1)} y={i < 3 ? 122 : -178} is={pveForeverItem}>
        <Image path={`mainScene/img/pvePrefab/hub_${i + 1}`} width={CARD.width - 24} height={CARD.height - 24} />
        <node name="_spineBgAni" width={260} height={230} y={20}>
          <Image path={`mainScene/img/pvePrefab/bg/hub_${i + 1}`} width={230} height={230} is={animFloat} />
        </node>
      </ModeCard>
    ))}
  </Screen>
);
