import { page } from '@/core_kit/pages/page';
import type { ProgramFileDetailEntity } from '@/entity/cloudPan/ProgramFileDetailEntity';
import { RecordFailure } from '@/page_kit/record/PulledRecordView';
import { S } from '@/resources/S';
import { DvSelfLoadingList } from '@/ui_kit/DvRefreshList/DvSelfLoadingList';
import { ProcedureInfoController } from './ProcedureInfoController';
import style from './ProcedureInfoPage.module.css';

const Line = ({ row }: { row: { text: string } }) => <div class={style.line}>{row.text}</div>;

function Facts({ programFileName, lineNumber, programStatus }: ProgramFileDetailEntity) {
  const { program_name, program_line_code, program_status, program_content_label } = S.loaded;
  const facts = [
    [program_name, programFileName],
    [program_line_code, lineNumber],
    [program_status, programStatus],
    [program_content_label, ''],
  ];
  return (
    <dl class={style.facts}>
      {facts.map(([name, value]) => (
        <div key={name}>
          <dt>{name}</dt>
          <dd>{value}</dd>
        </div>
      ))}
    </dl>
  );
}

/** The program that a machine is running. */
export const ProcedureInfoPage = page(ProcedureInfoController, ({ controller }) => {
  const { program } = controller;
  const { data, failure } = program;
  const lines = data?.programContent?.split('\n') ?? [];
  return (
    <DvSelfLoadingList
      rows={lines.map((text) => ({ text }))}
      row={Line}
      onRefresh={() => program.refresh()}
      empty={failure === undefined ? data && <i /> : <RecordFailure record={program} />}
    >
      {data && <Facts {...data} />}
    </DvSelfLoadingList>
  );
});
