/*
 * Shows three tabs whose choice is kept in local state, each with a drawn ground in place of a
 * picture file.
 */
import { useState } from 'preact/hooks';
import { S } from '@/resources/S';
import { DvAnimateTitle } from './DvAnimateTitle';

/**
 * The encoding is needed because a bare # in the colour would end the data address and start a
 * fragment.
 */
const ground = (color: string) =>
  `data:image/svg+xml,${encodeURIComponent(
    `<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 100 50" preserveAspectRatio="none"><path fill="${color}" d="M6 0h94l-6 50H0z"/></svg>`,
  )}`;

export default {
  tabs: () => {
    const [value, setValue] = useState(0);
    const labels = [S.loaded.device, S.loaded.mold, S.loaded.task_label];
    return (
      <DvAnimateTitle
        items={labels.map((label, i) => ({
          label,
          background: ground('#8c9cc4'),
          chosenBackground: ground('#3a559b'),
          hasMenu: i === 0,
        }))}
        value={value}
        onChange={setValue}
      />
    );
  },
};
