import { memoize } from 'es-toolkit';

const TERM = /([-+*/]?)\s*(x|\d+(?:\.\d+)?)/g;

/** The operators and numbers of a formula; null stands for "x". The tables repeat few formulas for many units. */
const termsOf = memoize((formula: string): readonly (readonly [operator: string, number: number | null])[] =>
  Array.from(formula.matchAll(TERM), ([, operator, operand]) => [operator, operand === 'x' ? null : Number(operand)]),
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

/** The value of a formula by the usual rules: brackets first, then products, then sums. It can do nothing but reckon. */
export function reckon(formula: string, x: number): number {
  const tokens = formula.match(/\d+(?:\.\d+)?|[-+*/()x]/g) ?? [];
  const isNext = (operators: string): boolean => tokens.length > 0 && operators.includes(tokens[0]!);

  function operand(): number {
    const token = tokens.shift();
    if (token === 'x') return x;
    if (token === '-') return -operand();
    if (token !== '(') return Number(token);
    const value = sum();
    tokens.shift();
    return value;
  }
  function product(): number {
    let value = operand();
    while (isNext('*/')) value = tokens.shift() === '*' ? value * operand() : value / operand();
    return value;
  }
  function sum(): number {
    let value = product();
    while (isNext('+-')) value += tokens.shift() === '+' ? product() : -product();
    return value;
  }
  return sum();
}
