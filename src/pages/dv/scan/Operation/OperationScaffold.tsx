import type { ComponentChildren } from 'preact';
import { DvIcon } from '@/core_kit/DvIcon';
import { DvInkWell } from '@/core_kit/DvInkWell';
import { ListFailure } from '@/page_kit/ListFailure';
import { DvHeadBar } from '@/ui_kit/DvHeadBar/DvHeadBar';
import { DvScaffold } from '@/ui_kit/DvScaffold/DvScaffold';
import type { OperationEntity } from './OperationEntity';
import style from './Operation.module.css';

interface Props {
  title: string;
  operations: OperationEntity[];
  /** Why the scanned thing could not be read, if so. */
  failure: string | null | undefined;
  onRetry: () => void;
  /** An `OperationHead` with the scanned thing, once it has come. */
  children: ComponentChildren;
}

/** The page that a scanned code opens: what was scanned, and what the user may do with it. */
export const OperationScaffold = ({ title, operations, failure, onRetry, children }: Props) => (
  <DvScaffold head={<DvHeadBar title={title} />}>
    {children ? (
      <>
        {children}
        <div class={style.operations}>
          {operations.map(({ name, icon, onTap }) => (
            <DvInkWell key={name} guarded class={style.operation} onTap={onTap}>
              <DvIcon src={icon} class={style.icon} />
              {name}
            </DvInkWell>
          ))}
        </div>
      </>
    ) : (
      failure !== undefined && <ListFailure reason={failure} onRetry={onRetry} />
    )}
  </DvScaffold>
);
