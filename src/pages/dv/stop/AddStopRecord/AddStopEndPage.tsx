/*
 * Draws the running stops as cards, each with the button that ends it. The list view works through
 * the controller, which reads the stops and carries out the action.
 */
import { page } from '@/core_kit/pages/page';
import { buttonsOf } from '@/page_kit/action/Action';
import { type CardProps, ListView } from '@/page_kit/list/ListView';
import { EnteredStopCard } from '../EnteredStopCard';
import { AddStopEndController } from './AddStopEndController';

const StopCard = ({ row, controller }: CardProps<AddStopEndController>) => (
  <EnteredStopCard stop={row} buttons={buttonsOf(controller, [controller.end], row)} />
);

export const AddStopEndPage = page(AddStopEndController, ({ controller }) => (
  <ListView controller={controller} card={StopCard} />
));
