import { DvSelfLoadingList } from '../DvRefreshList/DvSelfLoadingList';
import type { RowsProps } from '../DvRefreshList/RowBlock';
import type { GroupLook } from './TableGroup';
import { TableRows } from './TableRows';

/** A list that loads itself, and draws its rows as a table does. */
export class LongTable<Row extends object> extends DvSelfLoadingList<Row, GroupLook<Row>> {
  protected override drawRows({ rows, shared }: RowsProps<Row, GroupLook<Row>>) {
    return <TableRows<Row> rows={rows} {...shared!} />;
  }
}
