import {
  goDepartManageDetail,
  goOrgProductAddEditSinglePage,
  goRoleManageDetail,
  goUserEditManagePage,
} from '@/router/OrganisationRoute';

/** Production users are people without a login. */
export type Kind = 'person' | 'productionUser' | 'role' | 'department';

/** Whoever or whatever the organisation is made of, as its lists show it. */
export interface Entry {
  kind: Kind;
  id: string | null;
  name: string | null;
  /** The phone or job number of a person. */
  text: string | null;
}

/** As the server sends them. */
export interface Member {
  id: string | null;
  name: string | null;
  phone?: string | null;
  jobNum?: string | null;
}
export const entriesOf = (kind: Kind, all: Member[] | null | undefined): Entry[] =>
  (all ?? []).map(({ id, name, phone, jobNum }) => ({ kind, id, name, text: phone ?? jobNum ?? null }));

/** Opens its page, which is closed with true when something was changed. */
export function openEntry({ kind, id, name, text }: Entry) {
  switch (kind) {
    case 'person':
      return goUserEditManagePage(id);
    case 'productionUser':
      return goOrgProductAddEditSinglePage({ userId: id, userName: name, jobNum: text });
    case 'role':
      return goRoleManageDetail({ pid: id, name });
    case 'department':
      return goDepartManageDetail({ pid: id, name });
  }
}
