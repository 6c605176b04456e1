import tipIcon from 'assets/images/common/tip.svg';
import { DvIcon } from '@/core_kit/DvIcon';
import { DvInkWell } from '@/core_kit/DvInkWell';
import type { ChildEntity, TextEntity } from '@/entity/device/HomeMacDetailEntity';
import { hexToColor } from '@/page_kit/record/hexToColor';
import { S } from '@/resources/S';
import { goCncParamDetailPage } from '@/router/MacParamRoute';
import { DvDialog } from '@/ui_kit/DvDialog/DvDialog';
import { onTapLink, type Link } from './taskLinks';
import style from './InfoRow.module.css';

interface Props {
  row: ChildEntity;
  machineId: string | null;
  taskNo: string | null;
}

/** A piece of a value, with a size and a look of its own. */
function drawPiece({ text, color, size, bold, link }: Partial<TextEntity>, open: (link: Link) => void) {
  if (!color && !size && !bold && !link) return text;
  const look = {
    color: hexToColor(color),
    fontSize: Number(size) > 0 ? `${size}px` : undefined,
    fontWeight: bold ? 'bold' : undefined,
  };
  return link ? (
    <DvInkWell class={style.link} style={look} onTap={() => open(link)}>
      {text}
    </DvInkWell>
  ) : (
    <span style={look}>{text}</span>
  );
}

function drawValue({ row, machineId, taskNo }: Props) {
  const open = (link: Link) => onTapLink(link, machineId, taskNo);
  const { value, isLink, richText } = row;
  if (!richText) return drawPiece({ text: value, link: isLink ? row : null }, open);
  const { texts, separator } = richText;
  return texts?.flatMap((piece, i) => [
    i > 0 && separator && drawPiece({ text: separator, size: piece.size }, open),
    i > 0 && <wbr />, // or a line would break within a number
    drawPiece(piece, open),
  ]);
}

/** A piece of information about a task, or the way to the machine's parameters. A page has dozens, so it draws as little as it can. */
export function InfoRow(props: Props) {
  const { title, titleColor, isTitleBold, tip, isDetailParam } = props.row;
  if (isDetailParam) {
    return (
      <DvInkWell class={`${style.row} ${style.link} ${style.bold}`} onTap={() => void goCncParamDetailPage(props.machineId)}>
        {S.loaded.detail_param_label}
      </DvInkWell>
    );
  }
  return (
    <div
      role="listitem"
      class={isTitleBold ? `${style.row} ${style.bold}` : style.row}
      style={titleColor ? { color: hexToColor(titleColor) } : undefined}
    >
      {title}
      {tip && (
        <DvInkWell class={style.tip} aria-label={tip} onTap={() => void DvDialog.showMsgDialog(tip)}>
          <DvIcon src={tipIcon} />
        </DvInkWell>
      )}
      <span class={style.value}>{drawValue(props)}</span>
    </div>
  );
}
