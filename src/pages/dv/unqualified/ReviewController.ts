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
    const take = (detail: ProductDefectiveDetailEntity) => {
      this.head = ListProductDefectiveEntity.read(detail); // what lists say of them, it says too
      this.update();
    };
    void this.questions.propose('head', request, take, { showErrorMsg: false });
  }
}
