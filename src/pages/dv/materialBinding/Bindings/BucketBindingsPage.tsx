/*
 * Lists the buckets that hold material, each as a card that opens the details of its binding. The
 * controller supplies the request, the filters by bucket and by day, and the action that starts a
 * new binding; the base class turns the request into a paged list, and listPage joins the
 * controller with the card.
 */
import labels from 'assets/images/marks/bound.svg';
import bucketNumber from 'assets/images/marks/bucket.svg';
import material from 'assets/images/marks/material.svg';
import materialNumber from 'assets/images/marks/materialNumber.svg';
import time from 'assets/images/marks/time.svg';
import noPicture from 'assets/images/records/bucketPhoto.svg';
import type { MaterialBarrelBindEntity } from '@/entity/materialBinding/BindingEntities';
import { DropDownApi, DropType } from '@/network/api/DropDownApi';
import { MaterialBindApi } from '@/network/api/MaterialBindApi';
import { type Action, perform } from '@/page_kit/action/Action';
import { type CardProps, listPage } from '@/page_kit/list/listPage';
import { OneOf } from '@/page_kit/list/OneOf';
import { optionsOf } from '@/page_kit/list/optionsOf';
import { taskDays } from '@/page_kit/task/taskDays';
import { S } from '@/resources/S';
import { goAddBarrelBindingPage, goMaterialBarrelDetailPage } from '@/router/MaterialBindRoute';
import { DvCard } from '@/ui_kit/DvCard/DvCard';
import { BindingsController } from './BindingsController';
import { countOf } from './countOf';

class BucketBindingsController extends BindingsController<MaterialBarrelBindEntity> {
  /**
   * The base class calls this from within a function, so it does no harm that the field is set
   * after those of the base class.
   */
  protected readonly request = MaterialBindApi.getMaterialBindBarrelList;
  override readonly filters = [
    new OneOf('bucketId', optionsOf(this, DropDownApi.getNumberedOptions(DropType.buckets), S.loaded.all_barrel, '')),
    taskDays(this),
  ];
  /**
   * Opens the form without a model, so no bucket is chosen yet.
   */
  override readonly add: Action = { text: this.title, right: 'add', open: () => goAddBarrelBindingPage() };
  readonly open: Action<MaterialBarrelBindEntity> = { text: S.loaded.detail_label, open: goMaterialBarrelDetailPage };
}

/**
 * Missing texts are shown as empty strings, and a missing count becomes 0 in countOf.
 */
const Card = ({ row: binding, controller }: CardProps<BucketBindingsController>) => (
  <DvCard
    title={binding.bucketName}
    number={[bucketNumber, binding.bucketNo]}
    picture={binding.bucketPic}
    noPicture={noPicture}
    facts={[
      [
        [material, binding.materialName ?? ''],
        [materialNumber, binding.materialNo ?? ''],
      ],
      [
        [labels, countOf(binding)],
        [time, binding.bindingDate ?? ''],
      ],
    ]}
    onTap={() => perform(controller, controller.open, binding)}
  />
);

/** What material lies in the buckets. */
export const BucketBindingsPage = listPage(BucketBindingsController, Card);
