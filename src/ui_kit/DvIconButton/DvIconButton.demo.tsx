import close from 'assets/images/common/ic_guanbi.png';
import { DvIntl } from '../DvIntl';
import { DvIconButton } from './DvIconButton';

export default {
  close: () => <DvIconButton icon={close} label={DvIntl.currentResource.cancel} onTap={() => {}} />,
};
