import { Component, type ComponentType } from 'preact';
import type { DvPageController, Route } from './DvPageController';

export interface Page<C extends DvPageController<any> = any> {
  /** As a part of another page, it is given what it may know of that page. */
  Controller: new (route: Route, context?: any) => C;
  View: ComponentType<{ controller: C }>;
}

/** A screen: the controller owns state and logic, the view draws the state and calls the controller. */
export const page = <C extends DvPageController<any>>(Controller: Page<C>['Controller'], View: Page<C>['View']): Page<C> => ({
  Controller,
  View,
});

interface Props {
  page: Page;
  controller: DvPageController;
}

/** Draws a page, or a part of one, when its controller asks for it and at no other time. */
export class PageView extends Component<Props> {
  override componentWillMount() {
    this.props.controller.draw = () => this.forceUpdate();
  }

  override shouldComponentUpdate() {
    return false;
  }

  override render({ page: { View }, controller }: Props) {
    return <View controller={controller} />;
  }
}
