import type { ComponentChildren } from 'preact';
import { DvToast } from '@/core_kit/DvToast';
import { S } from '@/resources/S';
import style from './DvPermissionView.module.css';

interface Props {
  hasPermission: boolean;
  children: ComponentChildren;
}

/** Shows a control. Without permission it is pale and does nothing, and a tap on it says why. */
export const DvPermissionView = ({ hasPermission, children }: Props) =>
  hasPermission ? (
    <>{children}</>
  ) : (
    <div onClick={() => DvToast.showNormal(S.loaded.not_permission)}>
      <fieldset disabled class={style.blocked}>
        {children}
      </fieldset>
    </div>
  );
