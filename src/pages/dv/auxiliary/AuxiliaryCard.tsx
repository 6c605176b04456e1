import settings from 'assets/images/common/settingsBlue.svg';
import state from 'assets/images/marks/state.svg';
import type { ComponentChildren, ComponentProps } from 'preact';
import { DvIcon } from '@/core_kit/DvIcon';
import { DvInkWell } from '@/core_kit/DvInkWell';
import type { AuxiliaryEntity } from '@/entity/auxiliary/AuxiliaryEntity';
import { DvCard } from '@/ui_kit/DvCard/DvCard';
import { type Figure, lookOf, stateOf } from './auxiliaryKinds';
import style from './AuxiliaryCard.module.css';

interface Props extends Pick<ComponentProps<typeof DvCard>, 'tags' | 'noPicture' | 'foot' | 'buttons'> {
  auxiliary: AuxiliaryEntity;
  /** Between the name and the figures. */
  picture?: string;
  /** Sets one of those that can be set. */
  onSet?: (figure: Figure) => void;
  /** Below the figures. */
  children?: ComponentChildren;
}

/** What an auxiliary machine is called, what it does now, what it measures and what it is set to. */
export function AuxiliaryCard({ auxiliary, picture, onSet, children, ...card }: Props) {
  const { kindName, name } = auxiliary;
  return (
    <DvCard {...card} title={`${kindName ?? ''}｜${name ?? ''}`} facts={[[[state, ...stateOf(auxiliary)]]]}>
      {picture && <img src={picture} alt="" class={style.picture} />}
      <dl class={style.figures}>
        {lookOf(auxiliary).figures.map((figure) => (
          <div key={figure.name} class={`${style.figure} ${figure.isLong ? style.long : ''}`}>
            <dt>{figure.name}</dt>
            <dd>
              <b>{figure.value}</b>
              {figure.unit}
            </dd>
            {onSet && figure.setBy && (
              <DvInkWell guarded aria-label={figure.name} class={style.set} onTap={() => onSet(figure)}>
                <DvIcon src={settings} />
              </DvInkWell>
            )}
          </div>
        ))}
      </dl>
      {children}
    </DvCard>
  );
}
