import { Invoke } from '@/core/services';

/** The sample player's driver as he is at his highest level, with new lessons. */
export function masterDriver(): void {
  const lessons = (value: number) => ['atk_per', 'crit', 'damage'].map((id) => ({ id, value }));
  Invoke.bagData.mergeBagData(
    { driverMap: { dr_7001: { level: 5, learnAttr: lessons(240), tempLearnAttr: lessons(290) } } } as never,
    true,
  );
}
