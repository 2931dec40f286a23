import { memoize } from 'es-toolkit';

const TERM = /([-+*/]?)\s*(x|\d+(?:\.\d+)?)/g;

/** The operators and numbers of a formula; null stands for "x". The tables repeat few formulas for many units. */
const termsOf = memoize((formula: string): readonly (readonly [operator: string, number: number | null])[] =>
  Array.from(formula.matchAll(TERM), ([, operator, operand]) => [operator!, operand === 'x' ? null : Number(operand)]),
);

/** The value of a configured formula such as "x*20+100", reckoned strictly from left to right. */
export function evaluate(formula: string, x: number): number {
  let value = 0;
  for (const [operator, operand] of termsOf(formula)) {
    const number = operand ?? x;
    if (operator === '*') value *= number;
    else if (operator === '/') value /= number;
    else value += operator === '-' ? -number : number;
  }
  return value;
}
