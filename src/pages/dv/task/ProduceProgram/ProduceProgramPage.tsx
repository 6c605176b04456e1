/*
 * Shows the name and the text of a task's program under a head with the title and the task. The
 * program comes through RecordView, which hands the loaded record to the inner function, while the
 * task is taken straight from the controller.
 */
import { page } from '@/core_kit/pages/page';
import { RecordView } from '@/page_kit/record/RecordView';
import { TaskHead } from '@/page_kit/task/TaskHead';
import { S } from '@/resources/S';
import { DvHeadBar } from '@/ui_kit/DvHeadBar/DvHeadBar';
import { DvScaffold } from '@/ui_kit/DvScaffold/DvScaffold';
import { ProduceProgramController } from './ProduceProgramController';
import style from './ProduceProgramPage.module.css';

export const ProduceProgramPage = page(ProduceProgramController, ({ controller: { task, program } }) => {
  const { work_program_label, current_program_name_label, program_content_label } = S.loaded;
  // Does not depend on the program: TaskHead is given null until the controller has its task.
  const head = (
    <>
      <DvHeadBar title={work_program_label} />
      <TaskHead task={task} />
    </>
  );
  return (
    <DvScaffold head={head}>
      <RecordView record={program}>
        {({ programFileName, programContent }) => (
          <section class={style.program}>
            <h2>{current_program_name_label}</h2>
            <p>{programFileName}</p>
            <h2>{program_content_label}</h2>
            <pre>{programContent}</pre>
          </section>
        )}
      </RecordView>
    </DvScaffold>
  );
});
