import type { ComponentType } from 'preact';
import type { Route } from '@/core_kit/pages/DvPageController';
import { page } from '@/core_kit/pages/page';
import { DvForm } from '@/ui_kit/DvForm/DvForm';
import { DvFormScaffold } from '@/ui_kit/DvFormScaffold/DvFormScaffold';
import { DvHeadBar } from '@/ui_kit/DvHeadBar/DvHeadBar';
import { buttonsOf } from '../action/Action';
import { ActionMenu } from '../action/ActionMenu';
import { ListFailure } from '../ListFailure';
import type { FormController } from './FormController';

/** The page of a form: its rows, below them its actions, and above them what the form is about. Without a title it is part of a page. */
export const formPage = <C extends FormController<any>>(
  Controller: new (route: Route) => C,
  Top?: ComponentType<{ controller: C }>,
) =>
  page(Controller, ({ controller }) => {
    const { title, rows, actions, menu, readOnly, loadFailure, loadAgain } = controller;
    return (
      <DvFormScaffold
        head={title && <DvHeadBar title={title} actions={<ActionMenu page={controller} actions={menu} />} />}
        buttons={rows.length ? buttonsOf(controller, actions, undefined) : []}
        scrollsItself={loadFailure !== undefined}
      >
        {Top && <Top controller={controller} />}
        {loadFailure !== undefined && <ListFailure reason={loadFailure} onRetry={loadAgain} />}
        <DvForm page={controller} rows={rows} readOnly={readOnly} />
      </DvFormScaffold>
    );
  });
