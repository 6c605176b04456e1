/*
 * Shows the camera in an overlay and looks for a code in its picture again and again until one is
 * accepted. The reader starts loading when the component is created, while the camera is being
 * asked for, and both the camera loop and the album button read through the same method. That
 * method closes the overlay with the code; closing without a reply means that the user left. Since
 * nearly every step waits for something, `closed` tells late steps that the overlay has gone.
 */
import { Component, createRef } from 'preact';
import { DvInkWell } from '@/core_kit/DvInkWell';
import { DvToast } from '@/core_kit/DvToast';
import { showOverlay } from '@/core_kit/overlay/overlay';
import { chooseFiles } from './browserFilePicker';
import { browserTexts } from './browserTexts';
import style from './browserScanner.module.css';

interface Request {
  title: string;
  hint: string;
  useAlbum: boolean;
  imgScanFailedHint: string;
  scanTypes: number[] | null;
  showLightButton: boolean;
  passedOver?: string;
}
type Reply = { code: 1; data: string } | { code: 0; msg: string };
type Code = { rawValue: string; boundingBox: DOMRectReadOnly };
type Reader = { detect(image: ImageBitmapSource): Promise<Code[]> };

/** A phone's browser may read codes by itself; for any other, a reader is loaded. */
async function loadReader(scanTypes: number[] | null): Promise<Reader> {
  // Any list, whatever it holds, limits the reader to QR codes; null leaves it at its default
  // formats.
  const options = scanTypes ? { formats: ['qr_code' as const] } : undefined;
  const own = (globalThis as { BarcodeDetector?: typeof import('barcode-detector/ponyfill').BarcodeDetector }).BarcodeDetector;
  // The browser's own reader is used only if it knows code_128, even where just QR codes are
  // wanted.
  if ((await own?.getSupportedFormats())?.includes('code_128')) return new own!(options);
  const [{ BarcodeDetector, prepareZXingModule }, { default: wasm }] = await Promise.all([
    import('barcode-detector/ponyfill'),
    import('zxing-wasm/reader/zxing_reader.wasm?url'),
  ]);
  // Takes the wasm file from the app's own build and loads it now, so that a failure rejects
  // loadReader rather than the first detect.
  await prepareZXingModule({ overrides: { locateFile: () => wasm }, fireImmediately: true });
  return new BarcodeDetector(options);
}

/** Other codes may be in sight: the middle of the one that is meant lies in the frame. */
function isInFrame({ boundingBox: { x, y, width, height } }: Code, video: HTMLVideoElement, frame: HTMLElement) {
  const { videoWidth, videoHeight, clientWidth, clientHeight } = video;
  // The larger ratio is the scale of a video that covers its element. A 1280 × 720 video in 360 ×
  // 640 gives max(0.28, 0.89) = 0.89. With a frame 240 wide, a code 120 video pixels off the
  // centre counts (107 < 120), one 150 off does not (133).
  const scale = Math.max(clientWidth / videoWidth, clientHeight / videoHeight);
  const distance = Math.max(Math.abs(x + width / 2 - videoWidth / 2), Math.abs(y + height / 2 - videoHeight / 2));
  return distance * scale < frame.clientWidth / 2;
}

type Torch = MediaTrackConstraintSet & { torch?: boolean };

class Scanner extends Component<{ request: Request; close(reply?: Reply): void }, { light?: boolean; noCamera?: boolean }> {
  private readonly video = createRef<HTMLVideoElement>();
  private readonly frame = createRef<HTMLDivElement>();
  private readonly reader = loadReader(this.props.request.scanTypes);
  private camera?: MediaStream;
  private closed = false;

  override componentDidMount() {
    this.reader.catch(this.fail);
    // The overlay stays open without a camera, so a picture from the album can still be read; a
    // reader that fails to load closes it instead.
    this.watch().catch(() => this.setState({ noCamera: true }));
  }

  override componentWillUnmount() {
    // Set before stopping: if the camera is granted only after this, watch sees the flag and stops
    // it there.
    this.closed = true;
    this.stop();
  }

  private readonly fail = ({ message }: Error) => this.props.close({ code: 0, msg: message });

  private stop() {
    for (const track of this.camera?.getTracks() ?? []) track.stop();
  }

  /**
   * By default every code is meant, as for an album picture, where there is no frame to aim with.
   */
  private async read(image: ImageBitmapSource, isMeant = (_code: Code) => true) {
    const codes = (await (await this.reader).detect(image)).filter(isMeant);
    // Nor is another one beside it meant, before the camera has turned away.
    const isPassedOver = codes.some(({ rawValue }) => rawValue.trim() === this.props.request.passedOver);
    // One match hides all codes of this image. The value read is trimmed before it is compared,
    // while the reply carries it untrimmed.
    const code = isPassedOver ? undefined : codes[0];
    // Detection takes time, and the user may have left meanwhile.
    if (code && !this.closed) this.props.close({ code: 1, data: code.rawValue });
    return code;
  }

  private async watch() {
    this.camera = await navigator.mediaDevices.getUserMedia({ video: { facingMode: 'environment', width: { ideal: 1280 } } });
    // The user left while the browser was asking for permission; unmounting had no camera to stop
    // yet.
    if (this.closed) return this.stop();
    const video = this.video.current!;
    const frame = this.frame.current!;
    video.srcObject = this.camera;
    await video.play();
    const canLight = 'torch' in (this.camera.getVideoTracks()[0]?.getCapabilities() ?? {});
    // `light` stays undefined without a torch, which hides the button; false shows it switched
    // off.
    if (canLight && this.props.request.showLightButton) this.setState({ light: false });
    const isMeant = (code: Code) => isInFrame(code, video, frame);
    // The next look starts 100 ms after the last one has finished, so two never overlap.
    while (!this.closed && !(await this.read(video, isMeant))) await new Promise((next) => setTimeout(next, 100));
  }

  private readonly switchLight = async () => {
    const torch = !this.state.light;
    await this.camera!.getVideoTracks()[0]!.applyConstraints({ advanced: [{ torch } as Torch] });
    // Comes after the constraint is applied, so the button does not change if the torch refuses.
    this.setState({ light: torch });
  };

  private readonly readAlbum = async () => {
    const [picture] = await chooseFiles({ accept: 'image/*' });
    // A picture that can't be read counts like one without a code, and so does one that holds the
    // passed-over code: the hint is shown and the scanner stays open.
    const isRead = picture && (await this.read(picture).catch(() => null));
    if (picture && !isRead) DvToast.showNormal(this.props.request.imgScanFailedHint);
  };

  override render({ request: { title, hint, useAlbum } }: this['props'], { light, noCamera }: this['state']) {
    const texts = browserTexts();
    return (
      <div class={style.scanner}>
        <video class={style.video} ref={this.video} muted playsInline />
        <div class={style.frame} ref={this.frame} />
        <p class={style.hint}>{noCamera ? texts.noCamera : hint}</p>
        <header class={style.head}>
          <DvInkWell class={style.close} aria-label={texts.close} onTap={() => this.props.close()}>
            ✕
          </DvInkWell>
          <h1 class={style.title}>{title}</h1>
        </header>
        <footer class={style.foot}>
          {light !== undefined && (
            <DvInkWell class={style.tool} aria-pressed={light} onTap={this.switchLight}>
              {texts.light}
            </DvInkWell>
          )}
          {useAlbum && (
            <DvInkWell class={style.tool} onTap={this.readAlbum}>
              {texts.album}
            </DvInkWell>
          )}
        </footer>
      </div>
    );
  }
}

/** The camera over the whole page, until a code is read or the user leaves. */
export const browserScanner = {
  // Closing without a reply becomes code 2, which ScanNativeUtil reports as isCancel.
  startScan: async (request: Request) =>
    (await showOverlay<Reply>((close) => <Scanner request={request} close={close} />, { label: request.title })) ?? { code: 2 },
};
