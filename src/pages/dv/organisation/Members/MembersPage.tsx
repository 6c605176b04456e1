/*
 * Draws the people of a department or role; while a purpose is set, a row also shows its tick and
 * a tap toggles it, otherwise the row gets no tap handler.
 */
import { type CardProps, listPage } from '@/page_kit/list/listPage';
import { FaceRow } from '@/page_kit/picker/FaceRow';
import { Avatar } from '../Avatar';
import { MembersController } from './MembersController';

const Row = ({ row, controller: { purpose, ticks } }: CardProps<MembersController>) => (
  <FaceRow
    picture={<Avatar name={row.name} picUrl={row.picUrl} />}
    name={row.name}
    {...(purpose && { ticked: ticks.has(row), onTap: () => ticks.toggle(row) })}
  />
);

export const MembersPage = listPage(MembersController, Row);
