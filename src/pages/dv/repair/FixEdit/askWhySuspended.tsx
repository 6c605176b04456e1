/*
 * Asks in a dialog for one reason out of a list, with a text about it. The choice is held twice:
 * the component's state decides what is drawn, and a variable in askWhySuspended supplies the
 * result, so onChange has to report each new choice. Typed text is written straight into the
 * chosen reason object, which both of them share.
 */
import openIcon from 'assets/images/common/down.svg';
import { Component, type TargetedMouseEvent } from 'preact';
import { DvIcon } from '@/core_kit/DvIcon';
import { DvInkWell } from '@/core_kit/DvInkWell';
import type { HangReason } from '@/network/api/RepairFormApi';
import { S } from '@/resources/S';
import { DvDialog } from '@/ui_kit/DvDialog/DvDialog';
import { DvDialogField } from '@/ui_kit/DvDialog/DvDialogField';
import { DvDropDownMenu } from '@/ui_kit/DvDropDownMenu/DvDropDownMenu';
import style from './askWhySuspended.module.css';

interface Props {
  reasons: HangReason[];
  onChange: (reason: HangReason) => void;
}

/** A reason of the plant's list, and what there is to say about it. What one types stays with the reason. */
class Reasons extends Component<Props, { chosen: HangReason }> {
  /**
   * Needs at least one reason, which askWhySuspended checks before it renders this. Both start
   * with the first one, so confirming without opening the menu returns what is shown.
   */
  override state = { chosen: this.props.reasons[0]! };

  private readonly choose = async ({ currentTarget }: TargetedMouseEvent<Element>) => {
    const { reasons, onChange } = this.props;
    const entries = reasons.map((reason) => ({
      reason,
      title: reason.categoryName ?? '',
      titleId: reason.categoryId ?? '',
      isChosen: reason === this.state.chosen,
    }));
    const entry = await DvDropDownMenu.showPopMenu(currentTarget, entries);
    // Without a pick the earlier choice stays, in the state as well as with the caller.
    if (!entry) return;
    this.setState({ chosen: entry.reason });
    onChange(entry.reason);
  };

  override render({}: Props, { chosen }: { chosen: HangReason }) {
    return (
      <>
        <DvInkWell class={style.reason} aria-haspopup="menu" onTap={(event) => void this.choose(event)}>
          <span>{chosen.categoryName}</span>
          <DvIcon src={openIcon} />
        </DvInkWell>
        <DvDialogField
          key={chosen.categoryId}
          multiline
          aria-label={S.loaded.suspend_reason}
          hint={chosen.desc ?? S.loaded.please_input}
          value=""
          onChange={(typed) => (chosen.desc = typed)}
        />
      </>
    );
  }
}

/** Why a repair is suspended; nothing when the user has changed his mind, or when the plant has no reasons. */
export async function askWhySuspended(reasons: HangReason[]) {
  // This is the caller's own object, not a copy: text typed before cancelling stays in desc and
  // appears as the hint when the same list is passed again.
  let [chosen] = reasons;
  if (!chosen) return undefined;
  const content = <Reasons reasons={reasons} onChange={(reason) => (chosen = reason)} />;
  const isSure = await DvDialog.showCustomDialog(content, { title: S.loaded.suspend_reason });
  // If nothing was typed, reason is the desc that the object already had.
  return isSure ? { reasonCategory: chosen.categoryId, reason: chosen.desc } : undefined;
}
