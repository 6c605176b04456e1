/*
 * Joins the form of AnalyzeSolutionController to a page, with the card of the products once head
 * is known.
 */
import { formPage } from '@/page_kit/form/formPage';
import { DvCard } from '@/ui_kit/DvCard/DvCard';
import { cardOf } from '../cardOf';
import { AnalyzeSolutionController } from './AnalyzeSolutionController';

export const AnalyzeSolutionPage = formPage(
  AnalyzeSolutionController,
  ({ controller: { head } }) => head && <DvCard {...cardOf(head)} />,
);
