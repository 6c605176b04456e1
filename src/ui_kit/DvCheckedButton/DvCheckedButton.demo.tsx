/*
 * Shows the button in use and at rest, partly chosen.
 */
import { useState } from 'preact/hooks';
import { S } from '@/resources/S';
import { DvCheckedButton } from './DvCheckedButton';

export default {
  'choose all': () => {
    // The button keeps no state and only reports the opposite of `value`, so the tick moves once
    // this is set.
    const [all, setAll] = useState(false);
    return (
      <DvCheckedButton value={all} onChange={setAll}>
        {all ? S.loaded.chosen_none : S.loaded.chosen_all}
      </DvCheckedButton>
    );
  },
  'some, disabled': () => (
    <DvCheckedButton value={false} indeterminate shape="square" disabled onChange={() => {}}>
      {S.loaded.chosen_all}
    </DvCheckedButton>
  ),
};
