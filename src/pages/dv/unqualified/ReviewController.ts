import { ListProductDefectiveEntity, type ProductDefectiveDetailEntity } from '@/entity/unqualified/UnqualifiedEntities';
import { UnqualifiedApi } from '@/network/api/UnqualifiedApi';
import { FormController } from '@/page_kit/form/FormController';
import type { UnqualifiedArgs } from '@/router/UnqualifiedRoute';

/** A form about products that are not as they should be. Their card stands above it, also where a link has opened it. */
export abstract class ReviewController extends FormController<UnqualifiedArgs> {
  head = this.getArg('headerData');
  protected readonly unqualifiedId = this.getArgOrParams('unqualifiedId') ?? null;

  override onInit() {
    if (this.head) return;
    const request = UnqualifiedApi.productDefectiveDetail(this.unqualifiedId);
    const take = ({
      productName,
      productNum,
      unqualifiedTypeDesc,
      machineName,
      defectiveDetail,
    }: ProductDefectiveDetailEntity) => {
      const named = { productName, productNum, unqualifiedTypeDesc, machineName, defectiveDetail };
      this.head = { ...ListProductDefectiveEntity.read({}), ...named };
      this.update();
    };
    void this.questions.propose('head', request, take, { showErrorMsg: false });
  }
}
