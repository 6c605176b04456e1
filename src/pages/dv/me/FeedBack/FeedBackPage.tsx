import { page } from '@/core_kit/pages/page';
import { S } from '@/resources/S';
import { DvFormScaffold } from '@/ui_kit/DvFormScaffold/DvFormScaffold';
import { DvHeadBar } from '@/ui_kit/DvHeadBar/DvHeadBar';
import { DvImageBoxItemView } from '@/ui_kit/DvImageBox/DvImageBoxItemView';
import { DvTextFiled } from '@/ui_kit/DvTextFiled/DvTextFiled';
import { FeedBackController } from './FeedBackController';
import style from './FeedBackPage.module.css';

export const FeedBackPage = page(FeedBackController, ({ controller }) => {
  const { state } = controller;
  return (
    <DvFormScaffold
      head={<DvHeadBar title={S.loaded.feedback} />}
      buttons={[{ text: S.loaded.renovate_submit, onTap: () => controller.submit() }]}
    >
      <section class={style.details}>
        {S.loaded.details_desc}
        <DvTextFiled
          multiline
          class={style.field}
          hint={S.loaded.input_your_question_or_suggest}
          value={state.content}
          onChange={(text) => (state.content = text)}
        />
      </section>
      <DvImageBoxItemView
        hideCount
        class={style.pictures}
        title={S.loaded.add_photo_desc}
        value={state.pictures}
        onChange={(pictures) => controller.setPictures(pictures)}
      />
    </DvFormScaffold>
  );
});
