import type { ComponentChildren } from 'preact';
import type { ProgramFileDetailEntity } from '@/entity/cloudPan/ProgramFileDetailEntity';
import { DvSelfLoadingList } from '@/ui_kit/DvRefreshList/DvSelfLoadingList';
import type { OneRecord } from './OneRecord';
import { RecordFailure } from './PulledRecordView';
import style from './ProgramText.module.css';

interface Props {
  program: OneRecord<ProgramFileDetailEntity>;
  /** Above the first line. */
  children?: ComponentChildren;
}

const Line = ({ row }: { row: { text: string } }) => <div class={style.line}>{row.text}</div>;

/** The text of a program for a CNC machine. Some have so many lines that only those in sight are drawn. */
export function ProgramText({ program, children }: Props) {
  const { data, failure, refresh } = program;
  const lines = data?.programContent?.split('\n') ?? [];
  return (
    <DvSelfLoadingList
      rows={lines.map((text) => ({ text }))}
      row={Line}
      onRefresh={() => refresh()}
      empty={failure === undefined ? data && <i /> : <RecordFailure record={program} />}
    >
      {children}
    </DvSelfLoadingList>
  );
}
