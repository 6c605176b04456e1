/*
 * Shows the file rows of a form in fixed states, with nothing picked or uploaded: each entry puts
 * its files straight into a controller of its own.
 */
import { useState } from 'preact/hooks';
import { DvPageController } from '@/core_kit/pages/DvPageController';
import { PageView, page } from '@/core_kit/pages/page';
import { S } from '@/resources/S';
import { DvForm } from '@/ui_kit/DvForm/DvForm';
import { Questions } from '../Questions';
import { FormFiles, type FormFile } from './FormFiles';

/**
 * While uploading, these 4.5 MB read "4MB", as sizes are cut. Without a `filePath`, removing a
 * file deletes nothing from the store, and another try fails at once.
 */
const file: FormFile = {
  fileName: '作业指导书.pdf',
  fileType: '1',
  fileSize: 4_718_592,
  sentSize: 0,
  state: 'uploaded',
  imgKey: 'a',
};

class FormPage extends DvPageController {
  readonly questions = new Questions(this);
  readonly files = new FormFiles(this, S.loaded.upload_file_label, 'demo', 'files', true);
}
const whole = page(FormPage, ({ controller }) => <DvForm page={controller} rows={[controller.files]} />);

function form(...all: FormFile[]) {
  return function Form() {
    // Made once per mount, as a new controller at each render would lose what was added or
    // removed.
    const [controller] = useState(() => {
      const made = new FormPage({ name: '/', args: null, params: {}, close() {} });
      made.files.all = all;
      return made;
    });
    return <PageView page={whole} controller={controller} />;
  };
}

export default {
  empty: form(),
  'on their way, and not': form(
    file,
    { ...file, fileName: '2024-03 保养计划_Kế hoạch bảo dưỡng khuôn ép phun.xlsx', state: 'uploading', sentSize: 1_572_864 },
    { ...file, fileName: '产品图纸 B 面.png', state: 'failed' },
    { ...file, fileName: '试模录像.pptx', state: 'tooLarge' },
  ),
};
