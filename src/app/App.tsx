import { LoadingMask } from '@/core_kit/overlay/Loading';
import { Stage } from '@/core_kit/pages/layers';

const leave = async () => (await import('@/core_kit/host/NavigateNativeUtil')).NavigateNativeUtil.closeNativePage();

export const App = () => (
  <>
    <Stage onExit={leave} />
    <LoadingMask />
  </>
);
