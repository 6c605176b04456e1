/** What a label says of its bag, as far as it is known. */
interface Bag {
  /** Shared by all labels that were printed together; none of one from elsewhere. */
  materialLabelId?: string | null;
  /** Which of them it is. */
  page?: string | number | null;
  labelCode: string | null;
}

/** Whether two labels are on the same bag. Those that were printed together may share their code, too: their pages tell them apart. */
export function isSameBag(one: Bag, other: Bag) {
  const key = one.materialLabelId && other.materialLabelId ? 'materialLabelId' : 'labelCode';
  const [page, otherPage] = [Number(one.page), Number(other.page)];
  return Boolean(one[key]) && one[key] === other[key] && (!page || !otherPage || page === otherPage);
}
