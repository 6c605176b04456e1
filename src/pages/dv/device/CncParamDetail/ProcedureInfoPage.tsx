/*
 * Shows the program of a machine together with a short list of facts about it. ProgramText gets
 * the whole record, while the facts are its child and wait until the record has data, since their
 * fields come from spreading that data.
 */
import { page } from '@/core_kit/pages/page';
import type { ProgramFileDetailEntity } from '@/entity/cloudPan/ProgramFileDetailEntity';
import { ProgramText } from '@/page_kit/record/ProgramText';
import { S } from '@/resources/S';
import { ProcedureInfoController } from './ProcedureInfoController';
import style from './ProcedureInfoPage.module.css';

function Facts({ programFileName, lineNumber, programStatus }: ProgramFileDetailEntity) {
  const { program_name, program_line_code, program_status, program_content_label } = S.loaded;
  // The last entry is a label alone, as the content itself is left to ProgramText.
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
  return <ProgramText program={program}>{program.data && <Facts {...program.data} />}</ProgramText>;
});
