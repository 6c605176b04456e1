/*
 * Draws a card for each auxiliary machine, with its picture, name, condition and figures. The
 * controller's record supplies the list, and PulledRecordView passes it to the function that draws
 * the cards; an empty list gives none, nor the element around them.
 */
import placeholder from 'assets/images/home/picture.svg';
import { DvImage } from '@/core_kit/DvImage';
import { page } from '@/core_kit/pages/page';
import type { OverviewEntity } from '@/entity/auxiliary/OverviewEntity';
import { helpMacCondition } from '@/page_kit/record/helpMacCondition';
import { PulledRecordView } from '@/page_kit/record/PulledRecordView';
import { DvTagView } from '@/ui_kit/DvTagView/DvTagView';
import { HelpMacOverviewController } from './HelpMacOverviewController';
import style from './HelpMacOverviewPage.module.css';

function Card({ auxiliaryName, auxiliaryCondition, auxiliaries, auxiliaryInfo }: OverviewEntity) {
  // Text and colour come from the same condition, and the colour serves both the border of the
  // card and the tag, so the two agree. Missing auxiliaryInfo leaves the figures empty without
  // affecting the rest of the card.
  const { text, color } = helpMacCondition(auxiliaryCondition);
  return (
    <article class={style.card} style={{ borderColor: color }}>
      <DvImage imgKey={auxiliaries} placeholder={placeholder} fit="contain" class={style.picture} />
      <div class={style.name}>
        <h2 class={style.oneLine}>{auxiliaryName}</h2>
        <DvTagView text={text} color={color} />
      </div>
      <dl class={style.figures}>
        {auxiliaryInfo?.map(({ title, content }, i) => (
          <div key={i} class={style.figure}>
            <dt>{title}</dt>
            <dd>{content}</dd>
          </div>
        ))}
      </dl>
    </article>
  );
}

/** All auxiliary machines of a machine at a glance. */
export const HelpMacOverviewPage = page(HelpMacOverviewController, ({ controller }) => (
  <PulledRecordView record={controller.auxiliaries}>
    {(auxiliaries) =>
      auxiliaries.length > 0 && (
        <div class={style.cards}>
          {auxiliaries.map((auxiliary, i) => (
            <Card key={i} {...auxiliary} />
          ))}
        </div>
      )
    }
  </PulledRecordView>
));
