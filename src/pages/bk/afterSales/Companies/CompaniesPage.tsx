/*
 * Lays out the company page: the facts in its head, then the company, its contacts and the details
 * of the chosen one. The parts hold no state and read what they need from CompaniesController
 * whenever they are drawn. Its actions are turned into tappable buttons by buttonsOf, which is
 * given the controller too. A tap on a contact goes to the controller's choose, which fills the
 * rows that the last section shows.
 */
import plus from 'assets/images/common/addBlue.svg';
import down from 'assets/images/common/down.svg';
import yellow from 'assets/images/partner/awaitsCertification.svg';
import green from 'assets/images/partner/isCertified.svg';
import grey from 'assets/images/partner/uncertified.svg';
import { DvIcon } from '@/core_kit/DvIcon';
import { DvInkWell } from '@/core_kit/DvInkWell';
import { page } from '@/core_kit/pages/page';
import { type Action, buttonsOf } from '@/page_kit/action/Action';
import { RecordView } from '@/page_kit/record/RecordView';
import { S } from '@/resources/S';
import { DvCircleView } from '@/ui_kit/DvCircleView/DvCircleView';
import { DvForm } from '@/ui_kit/DvForm/DvForm';
import { DvFormScaffold } from '@/ui_kit/DvFormScaffold/DvFormScaffold';
import { DvHeadMenuButton } from '@/ui_kit/DvHeadMenuButton/DvHeadMenuButton';
import { DvSelectButton } from '@/ui_kit/DvSelectButton/DvSelectButton';
import { CompanyFacts } from '../CompanyFacts';
import { ServiceHead } from '../ServiceHead';
import { CompaniesController } from './CompaniesController';
import style from './CompaniesPage.module.css';

interface Props {
  controller: CompaniesController;
}

/** By what the service calls them, which shows as it comes, in every language. */
const marks: Record<string, [color: string, icon: string]> = {
  待认证: ['#faad14', yellow],
  未认证: ['#bfbfbf', grey],
  已认证: ['#73d13d', green],
};

function Head({ controller, title, action }: Props & { title: string; action?: Action }) {
  // The action is optional. Without one the array is empty, button is undefined and the title
  // stands alone.
  const [button] = action ? buttonsOf(controller, [action], undefined) : [];
  return (
    <div class={style.head}>
      <h2>{title}</h2>
      {button && (
        <DvInkWell class={style.action} onTap={button.onTap}>
          {button.text}
        </DvInkWell>
      )}
    </div>
  );
}

function Company({ controller }: Props) {
  const { company, changeCompany } = controller;
  // A status that marks doesn't list, or no company at all, leaves both undefined, and the badge
  // is then left out. 已认证, for instance, gives '#73d13d' and the green icon.
  const [color, icon] = marks[company?.status ?? ''] ?? [];
  // The menu items carry a title where buttons have a text. The rest of the button is copied
  // along, which is how onSelected below finds onTap.
  const items = buttonsOf(controller, changeCompany, undefined).map((button) => ({ ...button, title: button.text }));
  return (
    company && (
      <div class={style.company}>
        <span>{company.corporateName}</span>
        {color && (
          <DvCircleView color={color} icon={icon}>
            {company.status}
          </DvCircleView>
        )}
        <DvHeadMenuButton icon={down} tooltip={S.loaded.more} items={items} onSelected={({ onTap }) => onTap()} />
      </div>
    )
  );
}

function Contacts({ controller }: Props) {
  // While the rows are being edited, the other contacts and the add button are disabled, since
  // choosing or adding somebody would replace or clear unsaved input. The chosen contact itself
  // stays enabled, and choose ignores a tap on it. Comparing by identity works because the
  // controller finds contact in this same list.
  const { company, contact, readOnly, addContact } = controller;
  // One action goes in, and its button is taken to be there, hence the assertions below.
  const [add] = buttonsOf(controller, [addContact], undefined);
  return (
    <div class={style.contacts}>
      {company?.contacts?.map((one) => (
        <DvSelectButton
          key={one.id}
          title={one.name ?? ''}
          value={one === contact}
          disabled={!readOnly && one !== contact}
          class={style.contact}
          onTap={() => controller.choose(one)}
        />
      ))}
      <DvInkWell class={style.add} disabled={!readOnly} onTap={add!.onTap}>
        <DvIcon src={plus} class={style.plus} />
        {add!.text}
      </DvInkWell>
    </div>
  );
}

export const CompaniesPage = page(CompaniesController, ({ controller }) => {
  // The rows tell whether somebody is chosen: show writes a status text for any contact, so at
  // least one row has a value even if phone, duty and email are empty. With no value in any row, a
  // line of text takes the form's place. It asks for a contact if the company has some, and
  // otherwise says that there is no data.
  const { title, companies, company, certify, edit, rows, readOnly } = controller;
  const { bk_binded_compay, bk_contact_maintenance, bk_contact_person, bk_detail_info, no_data } = S.loaded;
  // The scaffold gets no buttons because the actions stand beside the headings of their sections.
  return (
    <DvFormScaffold
      head={
        <ServiceHead title={title}>
          <CompanyFacts of={company} />
        </ServiceHead>
      }
      buttons={[]}
    >
      <RecordView record={companies}>
        {() => (
          <>
            <Head controller={controller} title={bk_binded_compay} action={certify} />
            <Company controller={controller} />
            <Head controller={controller} title={bk_contact_maintenance} />
            <Contacts controller={controller} />
            <Head controller={controller} title={bk_detail_info} action={edit} />
            {rows.some(({ value }) => value) ? (
              <DvForm page={controller} rows={rows} readOnly={readOnly} />
            ) : (
              <p class={style.none}>{company?.contacts?.length ? bk_contact_person : no_data}</p>
            )}
          </>
        )}
      </RecordView>
    </DvFormScaffold>
  );
});
