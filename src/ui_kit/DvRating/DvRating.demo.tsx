/*
 * Keeps the rating in state, so that a tap on a star redraws the row.
 */
import { useState } from 'preact/hooks';
import { S } from '@/resources/S';
import { DvRating } from './DvRating';

export default {
  'four of five': () => {
    const [value, setValue] = useState(4);
    return <DvRating label={S.loaded.bk_service} value={value} onChange={setValue} />;
  },
};
