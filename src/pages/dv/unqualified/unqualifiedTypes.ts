import { S } from '@/resources/S';

/** Where products were found not to be as they should. */
export function unqualifiedTypes() {
  const t = S.loaded;
  const names = [
    t.incoming_inspection_text,
    t.process_inspection_text,
    t.finished_product_inspection_text,
    t.customer_complaints_text,
    t.other_label,
  ];
  return names.map((name, id) => ({ id: String(id), name }));
}
