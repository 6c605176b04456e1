/*
 * Lists the templates of one machine or mould, whose kind and id come as route arguments, and
 * closes the page with the chosen one. A template without check items is answered with a refusal
 * that names it.
 */
import { DvToast } from '@/core_kit/DvToast';
import type { CheckTemplateEntity } from '@/entity/check/CheckTemplateEntity';
import { SpotCheckApi } from '@/network/api/SpotCheckApi';
import { ChoiceList } from '@/page_kit/picker/ChoiceList';
import { PickerController } from '@/page_kit/picker/PickerController';
import { phrase } from '@/resources/punctuation';
import { S } from '@/resources/S';
import type { ChooseCheckTemplateArgs } from '@/router/MacSpotCheckRoute';

/** Lets the user say what a spot check is made from. */
export class ChooseCheckTemplateController extends PickerController<CheckTemplateEntity, ChooseCheckTemplateArgs> {
  readonly title = S.loaded.spot_check_templates;
  private readonly templates = new ChoiceList<CheckTemplateEntity>(this, { texts: ({ name }) => [name] });
  readonly lists = [this.templates];

  protected load() {
    const { mac_not_connect_template_hint, mold_not_connect_template_hint } = S.loaded;
    const target = this.getArg('target')!;
    return this.ask(SpotCheckApi.getTemplates(target, this.getArg('id')), ({ hasTemplate, templateList }) => {
      const hint = target === 'device' ? mac_not_connect_template_hint : mold_not_connect_template_hint;
      // Has to stand before the offer below: the hint is meant for the time when nothing has been
      // offered yet, so a later load doesn't repeat it.
      if (hasTemplate === '0' && !this.templates.isOffered) DvToast.showNormal(hint);
      this.templates.offer(templateList ?? []);
    });
  }

  protected override refusal([template]: readonly CheckTemplateEntity[]) {
    // Undefined means that nothing speaks against the choice. With no template at all the phrase
    // is returned too, just without a name.
    return template?.hasItems ? undefined : phrase(template?.name ?? '', S.loaded.no_check_item_please_add);
  }

  protected override finish([template]: readonly CheckTemplateEntity[]) {
    this.route.close(template);
  }
}
