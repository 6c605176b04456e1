/*
 * Fills the shared frame with the process parameters, the documents and, as a further part, the
 * mould parameter files. The first two are imported along with this page; the third is fetched by
 * a dynamic import when its `load` is called.
 */
import { S } from '@/resources/S';
import { CloudPanFrame, cloudPanPage } from '../cloudPanFrame';
import { ProcessFilesPage } from '../ProcessFiles/ProcessFilesPage';
import { ProcessParamPage } from '../ProcessParam/ProcessParamPage';

/** All that the plant keeps. */
class CloudPanController extends CloudPanFrame {
  protected readonly parameters = {
    title: S.loaded.work_params_label,
    load: () => ({ ProcessParamPage }),
  };
  protected readonly documents = {
    title: S.loaded.document_management,
    load: () => ({ ProcessFilesPage }),
  };
  protected override readonly others = [{ title: S.loaded.mold_param_file, load: () => import('../MoldParams/MoldParamsPage') }];
}

export const CloudPanPage = cloudPanPage(CloudPanController);
