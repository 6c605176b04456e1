import type { ComponentType } from 'preact';
import type { Route } from '@/core_kit/pages/DvPageController';
import { page } from '@/core_kit/pages/page';
import { S } from '@/resources/S';
import { DvHeadBar } from '@/ui_kit/DvHeadBar/DvHeadBar';
import { DvHeadButton } from '@/ui_kit/DvHeadButton/DvHeadButton';
import { DvScaffold } from '@/ui_kit/DvScaffold/DvScaffold';
import { DvTabBarPageView } from '@/ui_kit/DvTabBarPageView/DvTabBarPageView';
import { PullDownMenu } from '@/ui_kit/PullDownMenu/PullDownMenu';
import { ChoiceFace } from './ChoiceFace';
import { ChoiceListView } from './ChoiceListView';
import type { RowParts } from './ChoiceRow';
import { ChosenBar } from './ChosenBar';
import type { PickerController } from './PickerController';

type RowOf<C> = C extends PickerController<infer Row, any> ? Row : never;
/** Of the parts of a row, its name and number are there unless another `Face` is given. */
interface Parts<C> extends Partial<RowParts<RowOf<C>, C>> {
  /** At the right of the head bar; the button that confirms unless given. */
  Head?: ComponentType<{ controller: C }>;
  /** Between the filters and the list. */
  Above?: ComponentType<{ controller: C }>;
  /** Below the list; what is chosen unless given. */
  Foot?: ComponentType<{ controller: C }>;
  /** The button that confirms stands below the list, for the head bar has another one. */
  confirmsBelow?: boolean;
}

export const NameAndNumber = ({ row }: { row: { name: string | null; no?: string | null } }) => (
  <ChoiceFace name={row.name} text={row.no} />
);
/** Ends a choice of several things. */
export const Confirm = ({ controller }: { controller: PickerController<any> }) =>
  controller.canConfirm ? <DvHeadButton onTap={() => controller.confirm()}>{S.loaded.confirm}</DvHeadButton> : null;

/** The frame of all pages on which something is chosen. */
export const pickerPage = <C extends PickerController<any, any>>(
  Controller: new (route: Route) => C,
  { Head, Above, Foot, confirmsBelow, ...parts }: Parts<C> = {},
) =>
  page(Controller, ({ controller }) => {
    const { title, lists, filters, isLoaded, beginAnew } = controller;
    const head = Head ? <Head controller={controller} /> : !confirmsBelow && <Confirm controller={controller} />;
    const draw = (place: number) => (
      <ChoiceListView controller={controller} list={lists[place]!} Face={NameAndNumber} {...parts} />
    );
    return (
      <DvScaffold
        head={<DvHeadBar title={title} actions={head} />}
        foot={Foot ? <Foot controller={controller} /> : <ChosenBar controller={controller} confirms={confirmsBelow} />}
      >
        {filters.length > 0 && <PullDownMenu columns={filters.map((filter) => filter.column(beginAnew))} />}
        {Above && <Above controller={controller} />}
        {isLoaded && lists.length === 1 && draw(0)}
        {isLoaded && lists.length > 1 && (
          <DvTabBarPageView
            titles={lists.map(({ options }) => options.title ?? '')}
            page={(place, shown) => (
              <div key={place} hidden={!shown}>
                {draw(place)}
              </div>
            )}
          />
        )}
      </DvScaffold>
    );
  });
