/*
 * Shows the floating button in its four types, enabled and disabled. Each stands in a positioned
 * box of its own, because the button places itself by its parent and the four would otherwise
 * overlap.
 */
import type { ComponentProps } from 'preact';
import { DvFloatingButton } from './DvFloatingButton';

const types = ['add', 'close', 'changeTask', 'upload'] as const;

const Buttons = (props: Pick<ComponentProps<typeof DvFloatingButton>, 'disabled'>) => (
  <div style={{ display: 'flex' }}>
    {types.map((type) => (
      <div key={type} style={{ position: 'relative', flex: 1, height: '84px' }}>
        <DvFloatingButton {...props} type={type} label={type} onTap={() => {}} />
      </div>
    ))}
  </div>
);

export default {
  all: () => <Buttons />,
  disabled: () => <Buttons disabled />,
};
