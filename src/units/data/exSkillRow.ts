declare module '@/core/tables' {
  interface Tables {
    /** The extra skills, a row for each of their levels. */
    ex_skill: ExSkillRow;
  }
}

/** A feature adds the columns that it reads. */
export interface ExSkillRow {
  ex_id: number;
  skill_lev: number;
  skill_score: number;
  /** A text key. */
  skill_name: string;
  skill_icon: string;
  /** The skeleton of its caster, and an effect that fills the screen before it. */
  spine: string;
  ui_effect: string;
}
