import { Invoke } from '@/core/services';
import type { Node } from '@/engine';
import '../data/CardManager';
import './handbookData';

const ART = '$bundleRes/public/';
/** The atlas has six facts about a unit, and then its story. */
const FACTS = 6;

/** Fills a view with what the atlas tells of a unit: `_txtInfo1` to `_txtInfo6`, `_txtStory`, its maker and names. */
export function showProfile($ui: Readonly<Record<string, Node>>, id: number): void {
  const { Card, Config, Loader } = Invoke;
  const { _imgIcon, _labName, _labNickName, _txtStory } = $ui;
  const row = Config.getRowInfo('heroIndex', 'id', id);
  const texts = row?.desctext.split(',') ?? [];
  if (row) Loader.loadSpriteFrame(`${ART}productLogo/${row.icon}`, _imgIcon.$Sprite);
  _labName.$i18nLabel.init(Card.GetNameById(id));
  _labNickName.$i18nLabel.init(Card.GetNickNameById(id));
  for (let i = 0; i < FACTS; i++) $ui[`_txtInfo${i + 1}`].$i18nLabel.init(texts[i] ?? '');
  _txtStory.$i18nLabel.init(texts[FACTS] ?? '');
}
