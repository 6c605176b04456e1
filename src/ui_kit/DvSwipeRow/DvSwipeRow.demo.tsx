/*
 * Shows rows that a swipe opens to a delete button. `Roles` keeps the names in state, and a tap on
 * delete filters that row's name out.
 */
import { useState } from 'preact/hooks';
import { S } from '@/resources/S';
import { DvItemRow } from '../DvItemRow/DvItemRow';
import { DvSwipeRow } from './DvSwipeRow';

function Roles() {
  // The names serve as key and id, so they have to differ.
  const [roles, setRoles] = useState(['生产主管', '班组长', '质检员', '仓库管理员']);
  return (
    <>
      {roles.map((role) => (
        <DvSwipeRow
          key={role}
          id={role}
          action={{ text: S.loaded.delete, onTap: () => setRoles(roles.filter((other) => other !== role)) }}
        >
          <DvItemRow title={role} onTap={() => {}} />
        </DvSwipeRow>
      ))}
    </>
  );
}

export default { 'a swipe to the left opens a row': () => <Roles /> };
