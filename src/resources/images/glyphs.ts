/**
 * Sets stroke, caps and an empty fill on a group, and the shapes inside inherit whatever they
 * don't set themselves, so an entry states only what differs. The keys are icon names that other
 * files use, as marks.ts does with all four, so renaming one means changing its users.
 */
const glyph = (shapes: string) =>
  `<g fill="none" stroke="#000" stroke-linecap="round" stroke-linejoin="round" stroke-width="4">${shapes}</g>`;

/** Icons that the sets lack, drawn the way icon-park draws: 48 by 48, lines of 4, the same four colours. */
export const glyphs: Record<string, string> = {
  'assembly-belt': glyph(
    '<path fill="#2F88FF" d="M9 12h12v13H9zM27 12h12v13H27z"/><rect width="40" height="12" x="4" y="30" rx="6"/><path d="M14 36h.01M24 36h.01M34 36h.01"/>',
  ),
  'injection-machine': glyph(
    '<path fill="#2F88FF" d="M4 33h40v9H4z"/><path d="M7 33V15h16v18M23 26h18v7"/><path fill="#2F88FF" d="M27 12h14l-5 14h-4z"/>',
  ),
  'milling-machine': glyph(
    '<path fill="#2F88FF" d="M7 6h34v36H7z"/><path stroke="#fff" d="M7 34h34M18 6v9h12V6M24 15v8M16 28h16"/>',
  ),
  mould: glyph(
    '<path fill="#2F88FF" d="M6 8h13v8c-4 1-4 15 0 16v8H6zM42 8H29v8c4 1 4 15 0 16v8h13z"/><path d="M19 12h10M19 36h10"/>',
  ),
};
