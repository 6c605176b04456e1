/*
 * Shows one consultation: its number and state at the top, then its facts row by row. The
 * controller's record supplies the data, and PulledRecordView hands it to Facts once there is
 * some. The button at the foot opens the customer service page with the address from the same
 * record, which is undefined as long as no data has come.
 */
import { NavigateNativeUtil } from '@/core_kit/host/NavigateNativeUtil';
import { page } from '@/core_kit/pages/page';
import type { ConsultationEntity } from '@/entity/consulting/ConsultationEntity';
import { PulledRecordView } from '@/page_kit/record/PulledRecordView';
import { figured } from '@/resources/punctuation';
import { S } from '@/resources/S';
import { goProcessConsultCustomerServicePage } from '@/router/ConsultingRoute';
import { DvBottomButton } from '@/ui_kit/DvBottomButton/DvBottomButton';
import { DvDetailsItemView } from '@/ui_kit/DvDetailsItemView/DvDetailsItemView';
import { DvHeadBar } from '@/ui_kit/DvHeadBar/DvHeadBar';
import { DvScaffold } from '@/ui_kit/DvScaffold/DvScaffold';
import { DvTagView } from '@/ui_kit/DvTagView/DvTagView';
import { ConsultationController } from './ConsultationController';
import style from './ConsultationPage.module.css';

/**
 * Takes a consultation that has already been read, so it needs no case for missing data; single
 * fields are passed on as they come.
 */
function Facts({ of: consultation }: { of: ConsultationEntity }) {
  const t = S.loaded;
  // Status '1' shows the finished tag. Whatever else comes, null included, shows as still in
  // progress, so a new status would appear in green too.
  const { workOrderNo, status } = consultation;
  // Pairs of title and value, shown in this order. The title serves as the key of its row, so two
  // facts must not share one. `as const` keeps them as pairs, so that title and value have their
  // own types when they are taken apart.
  const facts = [
    [t.start_person, consultation.createUser],
    [t.start_time, consultation.createTime],
    [t.mac_name, consultation.machineName],
    [t.material_name, consultation.materialName],
    [t.product_name, consultation.productName],
    [t.equipmentModel, consultation.machineModel],
    [t.process_problem_label, consultation.content],
    [t.remarks, consultation.remark],
    [t.process_solve_label, consultation.solution],
  ] as const;
  return (
    <>
      <header class={style.head}>
        <h2>{figured(t.process_number_label, workOrderNo)}</h2>
        {status === '1' ? (
          <DvTagView text={t.finish_maintenance} color="#8c8c8c" />
        ) : (
          <DvTagView text={t.disposing} color="#34c759" />
        )}
      </header>
      {facts.map(([title, value]) => (
        <DvDetailsItemView key={title} title={title} value={value} />
      ))}
    </>
  );
}

/** A question about the process of a machine, and what the service has answered. */
export const ConsultationPage = page(ConsultationController, ({ controller: { consultation } }) => (
  <DvScaffold
    head={<DvHeadBar title={S.loaded.process_detail} onBack={NavigateNativeUtil.closeNativePage} />}
    foot={
      <DvBottomButton
        text={S.loaded.process_consult_label}
        onTap={() => void goProcessConsultCustomerServicePage(consultation.data?.h5Url)}
      />
    }
  >
    <PulledRecordView record={consultation}>{(data) => <Facts of={data} />}</PulledRecordView>
  </DvScaffold>
));
