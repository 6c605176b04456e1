import { LoadingMask } from '@/core_kit/overlay/Loading';
import { Stage } from '@/core_kit/pages/layers';
import { openLink } from '@/router/HomeRoute';

async function leave() {
  const file = await import('@/core_kit/host/NavigateNativeUtil');
  await file.NavigateNativeUtil.closeNativePage();
}

export const App = () => (
  <>
    <Stage onExit={leave} onLink={openLink} />
    <LoadingMask />
  </>
);
