/*
 * Draws each address as a card with its receiver, its place, its buttons and a default mark. The
 * card keeps no state: taps go through perform to the actions of the controller.
 */
import { buttonsOf, perform } from '@/page_kit/action/Action';
import { type CardProps, listPage } from '@/page_kit/list/listPage';
import { marks } from '@/resources/punctuation';
import { S } from '@/resources/S';
import { DvCard } from '@/ui_kit/DvCard/DvCard';
import { DvCheckedButton } from '@/ui_kit/DvCheckedButton/DvCheckedButton';
import { AddressesController } from './AddressesController';
import style from './AddressesPage.module.css';

/**
 * The row is renamed to address, and its own field address holds only the last part of the place.
 * Parts that are missing are filtered out, so they leave no double spaces.
 */
function Card({ row: address, controller }: CardProps<AddressesController>) {
  const { choose, setDefault, changes } = controller;
  const { receiver, receiverPhone, provinceName, cityName, districtName, isDefault } = address;
  return (
    <DvCard
      title={`${receiver ?? ''}${marks().comma}${receiverPhone ?? ''}`}
      buttons={buttonsOf(controller, changes, address)}
      foot={
        <DvCheckedButton value={isDefault} class={style.default} onChange={() => perform(controller, setDefault, address)}>
          {isDefault ? S.loaded.raw_set_default : S.loaded.raw_default}
        </DvCheckedButton>
      }
      onTap={choose && (() => perform(controller, choose, address))}
    >
      <p class={style.place}>{[provinceName, cityName, districtName, address.address].filter(Boolean).join(' ')}</p>
    </DvCard>
  );
}

export const AddressesPage = listPage(AddressesController, Card);
