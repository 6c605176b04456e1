/** A PDF of one A4 page, whose Chinese font it leaves to the reader. */
export function pdf(text: string) {
  // Four hex digits for each character, as UniGB-UCS2-H reads them: A becomes 0041, 中 becomes
  // 4e2d.
  const code = [...text].map((letter) => letter.codePointAt(0)!.toString(16).padStart(4, '0')).join('');
  const content = `BT /F1 60 Tf 60 600 Td <${code}> Tj ET`;
  // The position here gives the object number, starting at 1, so references such as 5 0 R break
  // when entries move. Length may count characters because the content is pure ASCII.
  const objects = [
    '<</Type/Catalog/Pages 2 0 R>>',
    '<</Type/Pages/Kids[3 0 R]/Count 1>>',
    '<</Type/Page/Parent 2 0 R/MediaBox[0 0 595 842]/Contents 4 0 R/Resources<</Font<</F1 5 0 R>>>>>>',
    `<</Length ${content.length}>>stream\n${content}\nendstream`,
    '<</Type/Font/Subtype/Type0/BaseFont/SimSun/Encoding/UniGB-UCS2-H/DescendantFonts[6 0 R]>>',
    '<</Type/Font/Subtype/CIDFontType2/BaseFont/SimSun/CIDSystemInfo<</Registry(Adobe)/Ordering(GB1)/Supplement 2>>/W[1 95 500]/FontDescriptor 7 0 R>>',
    '<</Type/FontDescriptor/FontName/SimSun/Flags 4/FontBBox[0 -200 1000 900]/ItalicAngle 0/Ascent 859/Descent -141/CapHeight 700/StemV 80>>',
  ];
  return `%PDF-1.4\n${objects.map((object, i) => `${i + 1} 0 obj\n${object}\nendobj\n`).join('')}trailer<</Root 1 0 R>>`;
}
