/*
 * Lays out the form for a feedback: a text field, a picture box and a submit button, all bound to
 * FeedBackController. The controller keeps the input; checking, uploading and closing happen there
 * too.
 */
import { page } from '@/core_kit/pages/page';
import { S } from '@/resources/S';
import { DvFormScaffold } from '@/ui_kit/DvFormScaffold/DvFormScaffold';
import { DvHeadBar } from '@/ui_kit/DvHeadBar/DvHeadBar';
import { DvImageBoxItemView } from '@/ui_kit/DvImageBox/DvImageBoxItemView';
import { DvTextFiled } from '@/ui_kit/DvTextFiled/DvTextFiled';
import { FeedBackController } from './FeedBackController';
import style from './FeedBackPage.module.css';

/**
 * Typing writes straight to controller.content without an update, as nothing else on the page
 * depends on the text. Pictures go through setPictures, which draws the page anew with the changed
 * list.
 */
export const FeedBackPage = page(FeedBackController, ({ controller }) => {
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
          value={controller.content}
          onChange={(text) => (controller.content = text)}
        />
      </section>
      <DvImageBoxItemView
        hideCount
        class={style.pictures}
        title={S.loaded.add_photo_desc}
        value={controller.pictures}
        onChange={(pictures) => controller.setPictures(pictures)}
      />
    </DvFormScaffold>
  );
});
