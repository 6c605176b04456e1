import { untilThere } from '@/core_kit/http/readFile';
import { LoadingMask } from '@/core_kit/overlay/Loading';
import { openLayers, Stage } from '@/core_kit/pages/layers';
import { openLink } from '@/router/HomeRoute';

async function leave() {
  const close = async () => (await import('@/core_kit/host/NavigateNativeUtil')).NavigateNativeUtil.closeNativePage();
  await (openLayers().length ? close() : untilThere(close)); // where no page is left, there is nothing else to do
}

export const App = () => (
  <>
    <Stage onExit={leave} onLink={openLink} />
    <LoadingMask />
  </>
);
