import product from 'assets/images/common/ic_suliao_yuanjiao_44.png';
import number from 'assets/images/task/ic_chanpinbianhao_12.png';
import person from 'assets/images/task/ic_faqiren_12.png';
import machine from 'assets/images/unqualified/ic_shebeimingcheng_12.png';
import { formPage } from '@/page_kit/form/formPage';
import { DvCard } from '@/ui_kit/DvCard/DvCard';
import { AnalyzeSolutionController } from './AnalyzeSolutionController';

export const AnalyzeSolutionPage = formPage(AnalyzeSolutionController, ({ controller: { head } }) => {
  if (!head) return null;
  const { productName, productNum, productPic, machineName, createUserName, createTime } = head;
  return (
    <DvCard
      title={productName}
      number={[number, productNum]}
      picture={productPic}
      noPicture={product}
      facts={[
        [
          [machine, machineName ?? ''],
          [person, `${createUserName ?? ''} ${createTime ?? ''}`],
        ],
      ]}
    />
  );
});
