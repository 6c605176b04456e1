/*
 * Shows the stamps in a row, listed by hand: a new kind of stamp appears here only once it is
 * added.
 */
import { DvPrintImage } from './DvPrintImage';

export default {
  all: () => (
    <div style={{ display: 'flex', gap: '12px', padding: '0 16px' }}>
      <DvPrintImage type="qualified" />
      <DvPrintImage type="giveStep" />
      <DvPrintImage type="unqualified" />
      <DvPrintImage type="waste" />
      <DvPrintImage type="withdraw" />
      <DvPrintImage type="hasRemake" />
    </div>
  ),
};
