/*
 * Loads one order by its id and lays it out as rows that are only read. The page starts without a
 * form; once the order has arrived, the rows are built from it in one go and the page is told to
 * draw itself again.
 */
import type { ServiceOrderEntity } from '@/entity/afterSales/ServiceOrderEntities';
import { AfterSalesApi } from '@/network/api/AfterSalesApi';
import type { Action } from '@/page_kit/action/Action';
import { FormController } from '@/page_kit/form/FormController';
import { S } from '@/resources/S';
import { detail, gap, header, type Rows } from '@/ui_kit/DvForm/DvFormEntity';
import { customerRows } from '../customerRows';
import { previewsRow } from '../previewsRow';

/** What the service was asked for, in full. */
export class OrderController extends FormController<{ recordId: string | null }> {
  readonly title = S.loaded.bk_repair_detail;
  readonly actions: Action[] = [];
  /**
   * Undefined until the order is there. The rows copy their values from the order, so they cannot
   * be built before.
   */
  form?: Rows;

  override onInit() {
    void this.read();
  }
  /**
   * The id may come as an argument or as a parameter of the route. If the load yields nothing, the
   * method ends before touching the form, so no half-filled rows appear.
   */
  private async read() {
    const order = await this.load(AfterSalesApi.detail(this.getArgOrParams('recordId') ?? ''));
    if (!order) return;
    this.form = this.rowsOf(order);
    this.update();
  }

  /**
   * Builds the rows without changing the controller; the caller stores them. The order of the keys
   * is the order in which the facts are grouped under their headers.
   */
  private rowsOf(order: ServiceOrderEntity): Rows {
    const t = S.loaded;
    // Takes the bare paths out of the picture entries, as the preview row is given paths. An order
    // without a picture list gives null instead of undefined.
    const paths = order.pictures?.map(({ path }) => path) ?? null;
    return {
      number: detail(t.ind_name, order.serviceOrderNo),
      kind: detail(t.bk_repair_type, order.repairTypeValue),
      ...customerRows(this, t.bk_detail_info, {
        company: detail(t.bk_company, order.corporateName),
        sales: detail(t.bk_sales_organization, order.salesOrganizationValue),
      }),
      machineHead: header(t.bk_device_info),
      machine: detail(t.bk_device_code, order.machineEquipmentCode),
      model: detail(t.bk_device_model, order.machineModel),
      agency: detail(t.bk_service_organization, order.serviceOrganizationValue),
      contactHead: header(t.bk_contacts),
      contact: detail(t.bk_contact_name, order.onSiteContact),
      phone: detail(t.bk_site_contact_phone, order.onSiteContactTelephone),
      address: detail(t.bk_repair_address, order.repairAddress),
      fault: detail(t.fix_fault_obj, order.faultDescription),
      gap: gap(),
      pictures: previewsRow(this, t.bk_attachment, paths),
    };
  }
}
