/** What a round badge has room for: the last two characters of a Chinese name, the first two letters of another. */
export function shortName(name: string) {
  if (name.length < 3) return name;
  return /^[\u4E00-\u9FA5]+$/.test(name) ? name.slice(-2) : name.slice(0, 2);
}
