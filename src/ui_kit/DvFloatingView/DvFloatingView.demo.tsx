/*
 * Shows a link to a file floating over a plain block, ready to be dragged.
 */
import { DvUnderlineButton } from '../DvUnderlineButton/DvUnderlineButton';
import { DvFloatingView } from './DvFloatingView';

/**
 * Keyed by the side where it rests: the corners at the edge are square, those towards the page
 * round. While dragged, all four are round.
 */
const corners = { left: '0 22px 22px 0', right: '22px 0 0 22px' };

export default {
  'a file': () => (
    <DvFloatingView
      floating={({ side, isDragged }) => (
        <div
          style={{
            padding: '10px 16px',
            borderRadius: isDragged ? '22px' : corners[side],
            boxShadow: '0 0 10px #0003',
            background: 'var(--bg)',
          }}
        >
          <DvUnderlineButton onTap={() => {}}>检验标准.pdf</DvUnderlineButton>
        </div>
      )}
    >
      <div style={{ height: '200px', background: 'var(--divider)' }} />
    </DvFloatingView>
  ),
};
