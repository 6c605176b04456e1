/*
 * Shows the groups of an OfferFilter in a bottom sheet. The component keeps no choices of its own:
 * a tap calls toggle, the filter changes itself and calls draw, and draw has the component render
 * again. Confirming therefore hands over no choices but merely closes the sheet with true.
 */
import { Component } from 'preact';
import { S } from '@/resources/S';
import { DvBottomSheetManager } from '@/ui_kit/DvBottomSheet/DvBottomSheetManager';
import { DvSelectButton } from '@/ui_kit/DvSelectButton/DvSelectButton';
import type { OfferFilter } from './OfferFilter';
import style from './showFilter.module.css';

class Options extends Component<{ filter: OfferFilter }> {
  /**
   * Brands may arrive at any time while the sheet is open, and this is how they get onto the
   * screen. The filter outlives the sheet, so on unmounting draw is set back to doing nothing, or
   * later answers would still reach for a component that is gone.
   */
  override componentWillMount() {
    this.props.filter.draw = () => this.forceUpdate();
  }
  override componentWillUnmount() {
    this.props.filter.draw = () => {};
  }

  override render({ filter }: { filter: OfferFilter }) {
    return (
      <div class={style.groups}>
        {filter.groups.map((group) => (
          <div key={group} role={group.isOpen ? 'group' : 'radiogroup'} aria-label={group.title}>
            <h3 class={style.title}>{group.title}</h3>
            <div class={style.options}>
              {group.options.map(({ id, name }) => (
                <DvSelectButton
                  key={id}
                  several={group.isOpen}
                  title={name ?? ''}
                  value={group.chosen.includes(id!)}
                  onTap={() => filter.toggle(group, id!)}
                />
              ))}
            </div>
          </div>
        ))}
      </div>
    );
  }
}

/** Lets the user choose what he wants to see; true when he wants to see it now. */
export function showFilter(filter: OfferFilter) {
  if (!filter.brands.options.length) filter.readBrands();
  return DvBottomSheetManager.showBottomSheet<true>(
    S.loaded.screen_shop,
    () => <Options filter={filter} />,
    (close) => [
      { text: S.loaded.reset, onTap: filter.reset },
      { text: S.loaded.confirm2, onTap: () => close(true) },
    ],
  );
}
