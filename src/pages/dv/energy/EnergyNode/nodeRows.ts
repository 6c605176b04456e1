/*
 * Makes the rows that the forms of all nodes share, and a way to have a name proposed for a new
 * one. The caller places the rows among its own. The proposal comes later than the rows, so it is
 * written into the name row already made and the page is drawn again.
 */
import { DvToast } from '@/core_kit/DvToast';
import type { EnergyNodeEntity } from '@/entity/energy/EnergyNodeEntity';
import { EnergyApi } from '@/network/api/EnergyApi';
import { codeRow } from '@/page_kit/form/codeRow';
import type { AskingPage } from '@/page_kit/Questions';
import { ScanCodeUtils } from '@/page_kit/scan/ScanCodeUtils';
import { ScanParseUtil } from '@/page_kit/scan/ScanParseUtil';
import { S } from '@/resources/S';
import { edit, type EditRow, radio, suggest } from '@/ui_kit/DvForm/DvFormEntity';

/** What nobody can type, though it has to be there. */
export const fixed = (title: string, value: string | null | undefined, rest: Partial<EditRow>) =>
  edit(title, { value: value ?? null, readOnly: true, required: true, ...rest });

/**
 * Gives the id found in a scanned label. Without a label it ends silently, as there is nothing to
 * report; a label that holds no id brings up a hint, and the empty result is returned.
 */
async function scanBox() {
  const label = await ScanCodeUtils.scanText();
  const id = label && ScanParseUtil.getZAveId(label);
  if (label && !id) DvToast.showNormal(S.loaded.qrcode_can_not_identify_hint);
  return id;
}

/** The rows that all nodes have. */
export function nodeRows(page: AskingPage, node: EnergyNodeEntity | undefined) {
  const t = S.loaded;
  const name = edit(t.mac_name, { key: 'organizationName', required: true, missing: node && '' });
  /** Lets the server say what a new node of this type would be called. */
  const proposeName = (type: string) => {
    // Not awaited: the form can be used while the server is still working out the name.
    void page.questions.propose(name, EnergyApi.getEquipmentNameByAuxiliaryType(type), (proposal) => {
      suggest(name, proposal);
      name.missing = ''; // whoever wants none empties it
      page.update();
    });
  };
  // Not everything in here is a row: proposeName is a function, and notes is a group of rows. A
  // caller therefore picks out the parts and does not spread the whole; meterRows, for one, puts
  // its own rows between the first ones and the notes.
  return {
    name,
    proposeName,
    isOnline: radio(
      t.ifConnected,
      [
        { id: '1', name: t.yes },
        { id: '0', name: t.no },
      ],
      { key: 'agreement', value: '1', required: true },
    ),
    box: codeRow(page, t.acquisitionCode, { key: 'stationCode', required: true, scan: scanBox }),
    notes: {
      place: edit(t.field, { key: 'location' }),
      workshop: edit(t.workshop, { key: 'workShop' }),
      supplier: edit(t.supplier, { key: 'supplier' }),
      supplierContact: edit(t.supplierContact, { key: 'supplierContact' }),
      remark: edit(t.remarks, { key: 'remark', multiline: true }),
    },
  };
}
