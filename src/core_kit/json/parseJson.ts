// Numbers that JavaScript would change on the way in: whole ones beyond 2^53 and reals like 12.0, which the user is to see as "12.0".
const delicate = /[:[,]\s*-?\d*(\d{16}|\d\.0+[,}\]\s])/;
const literals = /"(?:[^"\\]|\\.)*"|-?\d+(?:\.\d+)?(?:[eE][+-]?\d+)?/g;

function keep(literal: string) {
  if (literal.startsWith('"')) return literal;
  if (/^-?\d+$/.test(literal)) return Number.isSafeInteger(Number(literal)) ? literal : `"${literal}"`;
  return /^-?\d+\.0+$/.test(literal) ? `"${literal.replace(/0+$/, '0')}"` : literal;
}

/** Reads JSON; numbers that would not survive come as texts. */
export const parseJson = (json: string): unknown => JSON.parse(delicate.test(json) ? json.replace(literals, keep) : json);
