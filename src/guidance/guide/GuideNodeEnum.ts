/** The targets that screens register for the tutorial, because they make them at run time or hold them deep inside. */
export enum GuideNodeEnum {
  carrierCfgActiveSkill0 = 'carrierCfgActiveSkill0',
  carrierCfgActiveSkill1 = 'carrierCfgActiveSkill1',
  carrierCfgActiveSkill2 = 'carrierCfgActiveSkill2',
  carrierCfgActiveSkill_0 = 'carrierCfgActiveSkill_0',
  carrierCfgActiveSkill_1 = 'carrierCfgActiveSkill_1',
  carrierCfgActiveSkill_2 = 'carrierCfgActiveSkill_2',
  /** The attack buttons of the carrier, by tech. */
  carrierAttack1 = 'carrierAttack1',
  carrierAttack2 = 'carrierAttack2',
  carrierAttack3 = 'carrierAttack3',
  carrierAttack4 = 'carrierAttack4',
  carrierAttack5 = 'carrierAttack5',
  /** The places of the player's line-up. */
  embattlePos1 = 'embattlePos1',
  embattlePos2 = 'embattlePos2',
  embattlePos3 = 'embattlePos3',
  embattlePos4 = 'embattlePos4',
  embattlePos5 = 'embattlePos5',
  embattlePos6 = 'embattlePos6',
  embattlePos7 = 'embattlePos7',
  embattlePos8 = 'embattlePos8',
  embattlePos9 = 'embattlePos9',
  embattlePos10 = 'embattlePos10',
  addPilot = 'addPilot',
  setSupportItem0 = 'setSupportItem0',
}
