/*
 * Defines the items that the draws consume or hand out and links them to the places where they can
 * be had. The ids are shared constants for the draw modules; the item rows are extended here with
 * their ways, and the panels those ways lead to are added as jump rows.
 */
import { ActivityType } from '@/timed/activityTypes';
import { feature } from '../../../feature';
import { materials } from '../../../materials';
import { Way, wayTo } from '../../../sources';

/*
 * What draws among the activities take.
 */

export const WHEEL_TICKET = 1931;
export const BAIT = 1932;
export const SAIL_MARK = 1933;
export const CIPHER_KEY = 1934;
export const CARD_TICKET = 1935;

/**
 * The ids in the rows reappear as keys of WAYS, which is how an item finds its ways.
 */
const { bag, tables, texts } = materials(
  ['参与对应的活动抽奖时使用。', 'For the draws of an event.'],
  [
    [WHEEL_TICKET, 5, 'ticket5', '开服转盘券', 'Opening wheel ticket', 24],
    [BAIT, 4, 'bait', '远航饵料', 'Bait', 180],
    [SAIL_MARK, 5, 'badge_sail', '远航徽记', 'Sailing mark', 0],
    [CIPHER_KEY, 5, 'key5', '破译密钥', 'Cipher key', 60],
    [CARD_TICKET, 4, 'ticket4', '翻牌券', 'Card ticket', 40],
  ],
);

/** An activity's panel, in its container. */
const panel = (id: number, container: string, type: ActivityType, name: string) => ({
  ...wayTo(id, `ActivityPrefab/${container}/${container}`, 'welfare', name),
  componentName: container,
  funName: 'setData',
  funParams: JSON.stringify([type]),
});
/**
 * Ids of jump rows. The row for SAIL, 147, is declared with the far sail itself; the other two are
 * built below.
 */
const [OPENING_PACKS, SAIL, DECIPHER] = [136, 147, 9014];
/**
 * CARD_TICKET has no entry and gets an empty obtain list through the fallback.
 */
const WAYS: Record<number, number[]> = {
  [WHEEL_TICKET]: [OPENING_PACKS],
  [BAIT]: [Way.tasks, SAIL],
  [SAIL_MARK]: [SAIL],
  [CIPHER_KEY]: [DECIPHER],
};

export default feature({
  sample: () => ({ bagData: bag }),
  tables: {
    item: tables.item.map((row) => ({ ...row, obtain: WAYS[Number(row.id)] ?? [] })),
    jump: [
      panel(
        OPENING_PACKS,
        'limitTimeOpenServerActivities',
        ActivityType.openServerRecharge,
        'openServerRecharge_title',
      ),
      panel(DECIPHER, 'limitTimeActivities', ActivityType.decipherActivity, 'decipher_title'),
    ],
  },
  texts: { ...texts, [`item_${SAIL_MARK}_text`]: ['在星海远航中兑换奖励。', 'For the exchange of the star voyage.'] },
});
