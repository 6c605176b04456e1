/*
 * Shows how many labels a binding has and lists them below a required row whose tap starts a scan.
 * The controller owns the labels and decides between two forms of list: received labels carry a
 * tag telling whether they are verified, while the others can be edited and removed.
 */
import scanner from 'assets/images/common/scan.svg';
import { DvIcon } from '@/core_kit/DvIcon';
import type { MaterialTagEntity } from '@/entity/material/MaterialTagEntity';
import { LabelRow } from '@/page_kit/material/LabelRow';
import { S } from '@/resources/S';
import { DvItemRow } from '@/ui_kit/DvItemRow/DvItemRow';
import { DvTagView } from '@/ui_kit/DvTagView/DvTagView';
import type { BindingController } from './BindingController';
import style from './BoundLabels.module.css';

/** Whether somebody has verified what was fetched under a label. */
function Verified({ label }: { label: MaterialTagEntity }) {
  const { hadVerified, notVerified } = S.loaded;
  // Only the exact text '0' means unverified; null or anything else shows as verified.
  const isVerified = label.verificationStats !== '0';
  return <DvTagView text={isVerified ? hadVerified : notVerified} color={isVerified ? '#73d13d' : '#faad14'} />;
}

/** The labels of a binding, below the row that scans more of them. */
export const BoundLabels = ({ controller }: { controller: BindingController }) => {
  // The functions are taken off the controller and called on their own, so they must not rely on
  // being called as its methods.
  const { labels, areReceived, count, scan, edit, remove } = controller;
  return (
    <div>
      <div class={style.scan}>
        <DvItemRow required title={S.loaded.materialTag} value={count} onTap={scan}>
          <DvIcon src={scanner} />
        </DvItemRow>
      </div>
      <div role="list">
        {labels.map((label) =>
          areReceived ? (
            <LabelRow key={label} label={label}>
              <Verified label={label} />
            </LabelRow>
          ) : (
            <LabelRow key={label} label={label} onRemove={() => remove(label)} onEdit={() => edit(label)} />
          ),
        )}
      </div>
    </div>
  );
};
