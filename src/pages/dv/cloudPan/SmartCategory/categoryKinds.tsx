/*
 * Keeps what differs between people and machines in one table, and draws the row they share.
 * `CategoryRow` looks up the picture by kind and passes the same kind on with the id, so that the
 * next page knows what the id belongs to.
 */
import machine from 'assets/images/cloudPan/computer.svg';
import { DvIcon } from '@/core_kit/DvIcon';
import { DvInkWell } from '@/core_kit/DvInkWell';
import type { CategoryEntity } from '@/entity/cloudPan/SmartCategoryEntity';
import { CloudPanApi } from '@/network/api/CloudPanApi';
import { S } from '@/resources/S';
import { BackupsOf, goProcessFileListPage } from '@/router/CloudPanRoute';
import style from './categories.module.css';

/** By what the backups of all machines are sorted. */
export const categoryKinds = {
  [BackupsOf.person]: {
    // A function, because the table is built on import; the text is thus looked up only when it is
    // drawn.
    title: () => S.loaded.upload_person,
    getAll: CloudPanApi.getPeople,
    // Spreading the name splits it by code points, so a first character outside the basic plane is
    // not cut in half. Without a name the element stays empty.
    Picture: ({ name }: CategoryEntity) => <i class={style.initial}>{[...(name ?? '')][0]}</i>,
  },
  [BackupsOf.machine]: {
    title: () => S.loaded.mac_name,
    getAll: CloudPanApi.getMachines,
    Picture: () => <DvIcon src={machine} class={style.picture} />,
  },
};

interface Props {
  category: CategoryEntity;
  kind: BackupsOf;
}

/** Somebody who has made backups, or a machine that has some. A tap shows them. */
export function CategoryRow({ category, kind }: Props) {
  const { id, name, recentUploadTime, processFileQty } = category;
  // The capital letter matters: JSX would take a lower-case name for an HTML element.
  const { Picture } = categoryKinds[kind];
  return (
    <DvInkWell large class={style.category} onTap={() => void goProcessFileListPage({ dataType: kind, dataId: id, title: name })}>
      <Picture {...category} />
      <span class={style.texts}>
        <span class={style.name}>{name}</span>
        <span class={style.facts}>
          <span>{recentUploadTime}</span>
          <span>{S.loaded.total_filter_count(processFileQty ?? '0')}</span>
        </span>
      </span>
    </DvInkWell>
  );
}
