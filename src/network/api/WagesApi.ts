/*
 * Describes read requests for piecework earnings and for who has worked, each as an `Api.get` with
 * a path, a reader for the answer and its options. The piece wage operations get their path from
 * `pathOf`, while `getRoles` has a fixed one.
 */
import { entity, listOf, text } from '@/core_kit/json/entity';
import { PieceRateEntity, SalaryEntity, ShowOperator } from '@/entity/wages/WageEntities';
import { Api, type Path, type Values } from '../Api';

type Id = string | null;

/**
 * One operation has two addresses: `showOperator` gives
 * `nimbra_cnc_produce_task/v1/assembly/GET/pieceWage/showOperator` under `assembly` and
 * `v1/GET/pieceWage/showOperator` under `other`.
 */
const pathOf = (operation: string): Path => ({
  assembly: `nimbra_cnc_produce_task/v1/assembly/GET/pieceWage/${operation}`,
  other: `v1/GET/pieceWage/${operation}`,
});

/** What people earn by the piece. */
export const WagesApi = {
  showPersonalSalaryStatistic: (query: Values) => Api.get(pathOf('showPersonalSalaryStatistic'), SalaryEntity, { query }),
  showProductStatisticData: (userId: Id, workTime: string | null) =>
    Api.get(pathOf('showProductStatisticData'), PieceRateEntity.list, { query: { userId, workTime }, showLoading: true }),
  /** Who has worked in these days. */
  showOperator: (query: Values) => Api.get(pathOf('showOperator'), ShowOperator.list, { query, showErrorMsg: false }),
  /** What the user is called, and what he is. */
  getRoles: (pid: Id) =>
    Api.get('v3/GET/getPersonDetail', entity({ name: text, role: listOf(entity({ roleCode: text })) }), {
      query: { pid },
      showErrorMsg: false,
    }),
};
