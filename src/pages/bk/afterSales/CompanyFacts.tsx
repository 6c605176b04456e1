/*
 * Lists a company's name, address and service organization, each with an icon and a title. It can
 * be drawn before the company is known: the titles then stand there with empty values, so the list
 * keeps its three entries.
 */
import address from 'assets/images/partner/address.svg';
import company from 'assets/images/partner/company.svg';
import agency from 'assets/images/partner/service.svg';
import { DvIcon } from '@/core_kit/DvIcon';
import type { RepairUserEntity } from '@/entity/afterSales/RepairUserEntity';
import { S } from '@/resources/S';
import style from './CompanyFacts.module.css';

/** Which company the user works for, and who looks after it. */
export function CompanyFacts({ of }: { of: RepairUserEntity | undefined }) {
  const { bk_company, bk_address, bk_service_organization } = S.loaded;
  // The bare names company and address are the imported icons; the company's data is in of. The
  // titles serve as keys below and so have to differ from each other.
  const facts = [
    [company, bk_company, of?.corporateName],
    [address, bk_address, of?.address],
    [agency, bk_service_organization, of?.serviceName],
  ] as const;
  return (
    <dl class={style.facts}>
      {facts.map(([icon, title, value]) => (
        <div key={title}>
          <dt>
            <DvIcon src={icon} class={style.icon} />
            {title}
          </dt>
          <dd>{value}</dd>
        </div>
      ))}
    </dl>
  );
}
