import urgentIcon from 'assets/images/common/urgent.svg';
import productNumber from 'assets/images/marks/productNumber.svg';
import type { ComponentProps } from 'preact';
import { DvIcon } from '@/core_kit/DvIcon';
import type { PlanListEntity } from '@/entity/plan/PlanListEntity';
import { DefaultPicUtil } from '@/page_kit/record/DefaultPicUtil';
import { factLines } from '@/page_kit/task/factLines';
import { DvCard } from '@/ui_kit/DvCard/DvCard';
import { DvTagView } from '@/ui_kit/DvTagView/DvTagView';

interface Props extends Pick<ComponentProps<typeof DvCard>, 'buttons' | 'ticked' | 'onTap'> {
  plan: Pick<PlanListEntity, 'name' | 'productNo' | 'url' | 'allProductPic' | 'urgent' | 'contentList'>;
  /** How far it has come. */
  state: { text: string; color: string } | undefined;
  /** It is made of plans for the parts of its product. */
  hasParts?: boolean;
}

/** A plan, or a work centre's share of one: its product, its state, and what the server says of it. */
export const PlanCard = ({ plan, state, hasParts, ...rest }: Props) => (
  <DvCard
    title={plan.name}
    number={[productNumber, plan.productNo]}
    picture={plan.url}
    pictures={plan.allProductPic}
    noPicture={DefaultPicUtil.getDefaultProductPic()}
    tags={
      <>
        {plan.urgent && <DvIcon src={urgentIcon} />}
        {hasParts && <DvTagView text="BOM" color="#0a84ff" />}
        {state && <DvTagView {...state} />}
      </>
    }
    facts={factLines(plan.contentList)}
    {...rest}
  />
);
