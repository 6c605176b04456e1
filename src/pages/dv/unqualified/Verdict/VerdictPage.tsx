/*
 * Pairs VerdictController with a card of its head, left out while head is unset.
 */
import { formPage } from '@/page_kit/form/formPage';
import { DvCard } from '@/ui_kit/DvCard/DvCard';
import { cardOf } from '../cardOf';
import { VerdictController } from './VerdictController';

export const VerdictPage = formPage(VerdictController, ({ controller: { head } }) => head && <DvCard {...cardOf(head)} />);
