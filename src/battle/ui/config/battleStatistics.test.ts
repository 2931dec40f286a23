import { useDemo } from '@demo/testing';
import { expect, test } from 'vitest';
import { itemIconPrefab } from '@/bag/itemIconPrefab';
import { login } from '@/testing/login';
import { hit, reportOf, strike, unitOf } from '@/testing/report';
import { open, stage } from '@/testing/stage';
import { entriesOf } from './battleStatistics';
import { remainingHp } from './remainingHp';

const STATISTICS = 'battleScene/prefabs/battleStatistics';

await useDemo();

test('a side is measured by its best, and what is no unit stands apart', () => {
  const [fight] = reportOf([
    {
      heroDataArr1: [unitOf(1, 1, 1, { atkHurt: 30 }), null, unitOf(2, 1, 2, { atkHurt: 90 })],
      shipData1: { techId: 3, skillGroupIds: [1], energy: 0, atkHurt: 120 },
      shipData2: { techId: 3, skillGroupIds: [], energy: 0 },
    },
  ]).result;
  const [first, , ship] = entriesOf(fight, 1);
  expect([first.atkHurtMax, first.idAddH, ship.idAddH, ship.shipData?.techId]).toEqual([120, undefined, true, 3]);
  expect(entriesOf(fight, 2)).toHaveLength(1);
});

test('who was sent for is listed with the others once it has fought', () => {
  const reserveHeroDataArr1 = [unitOf(31, 1, 0, { atkHurt: 50 }), unitOf(32, 1, 0)];
  const recordArr = [{ round: 1 }, { reserveHero: { id: 31, teamId: 1, pos: 5 } }];
  const report = reportOf([{ reserveHeroDataArr1, recordArr }]);
  const [fight] = report.result;
  expect(entriesOf(fight, 1).map(({ heroData }) => heroData?.id)).toEqual([1, 31]);
  expect(remainingHp(fight, report)).toMatchObject({ hpTotal1: 200, hpMaxTotal1: 200 });
});

test('what burns after the last hit is lost, too', () => {
  const recordArr = [strike(1, [hit(2, -30, 70)]), { modifyHp: { id: 2, hp: -29.5, surplusHp: 40.5 } }, { round: 2 }];
  const heroDataArr2 = [unitOf(2, 2, 5), unitOf(3, 2, 6)];
  const report = reportOf([{ heroDataArr2, recordArr }]);
  const totals = remainingHp(report.result[0], report);
  expect(totals).toEqual({ hpTotal1: 100, hpTotal2: 140, hpMaxTotal1: 100, hpMaxTotal2: 200 });
});

test('units stand there with the levels at which they have fought', async () => {
  await login();
  const heroDataArr1 = [0, 100].map((syncLevel, i) => unitOf(i, 1, i, { heroId: 20405, level: 30, syncLevel }));
  await stage(STATISTICS);
  const report = reportOf([{ heroDataArr1 }]);
  const screen = await open(STATISTICS, 'Canvas', ({ $battleStatistics }) => $battleStatistics.setData(report));
  const icons = screen.findDescendant('_scrollviewL')!.getComponentsInChildren(itemIconPrefab);
  expect(icons.map(({ $ui }) => $ui._labHeroLevel.$Label.string)).toEqual(['30', '100']);
});
