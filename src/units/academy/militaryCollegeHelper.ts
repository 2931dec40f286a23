/** The academy. */
export class militaryCollegeHelper {
  private static useMilitaryCard = false;

  /** Whether the choice of an instructor is paid with the president's card. */
  static getUseMilitaryCard(): boolean {
    return militaryCollegeHelper.useMilitaryCard;
  }

  static setUseMilitaryCard(isUsed: boolean): void {
    militaryCollegeHelper.useMilitaryCard = isUsed;
  }
}
