import { HttpError } from './http/Http';
import { readFile } from './http/readFile';

/**
 * What differs from one deployment to the next. `settings.default.json` comes with the app, and the plant's own `settings.json` beside it says
 * what is otherwise there. Addresses may be relative to them.
 */
export interface Settings {
  accountServer: string;
  /** Shows office files as web pages. */
  documentServer: string;
  ossBucketName: string;
  objectStore: string;
  partnerWebSocket: string;
  partnerFiles: string;
  /** As whom the app asks the partner for live prices. */
  tradingAccount: string;
  tradingPassword: string;
  /** The web server that keeps the agreements. */
  staticWeb: string;
  /** Shows how the hardware is installed. */
  installationVideo: string;
  /** The service desk that users can call, and the extension to dial there. */
  servicePhone: string;
  serviceExtension: string;
  /** The web chat of the customer service, and the id of its channel for questions about processes. */
  customerChat: string;
  customerChatId: string;
  /** Stands in the form of a new supply system until the user types another; its port, where a PLC answers. */
  energyAddress: string;
  plcPort: string;
  /** What the names of the host shell's message channels begin with. */
  hostChannels: string;
  hostUserChannel: string;
  /** Under which a page finds the files that the host shell names by their paths on the phone. */
  hostFiles: string;
}

const addresses = [
  'accountServer',
  'documentServer',
  'objectStore',
  'partnerWebSocket',
  'partnerFiles',
  'staticWeb',
  'installationVideo',
  'customerChat',
  'hostFiles',
] as const;

const complain = (text: string) => console.error(`settings.json: ${text}`);

/** What the plant has written. It need not have written anything, and many servers answer with the start page what they don't have. */
async function readOwn(): Promise<Partial<Settings>> {
  const text = await readFile('settings.json').catch((error: unknown) => {
    if (error instanceof HttpError) throw error;
    return '';
  });
  if (!text || text.startsWith('<')) return {};
  try {
    return JSON.parse(text);
  } catch (error) {
    complain((error as Error).message);
    return {};
  }
}

async function read(): Promise<Settings> {
  const [usual, own] = await Promise.all([readFile('settings.default.json'), readOwn()]);
  const settings: Settings = JSON.parse(usual);
  for (const [name, value] of Object.entries(own)) {
    if (!(name in settings)) complain(`there is no setting "${name}"`);
    else if (typeof value !== 'string') complain(`"${name}" has to be a text`);
    else settings[name as keyof Settings] = value;
  }
  for (const name of addresses) {
    try {
      const { href, protocol } = new URL(settings[name], document.baseURI);
      // Without its `https://`, `mes.example.com:8443/` counts as an address of an unknown kind. The phone's files may have one.
      if (name !== 'hostFiles' && !/^(http|ws)s?:$/.test(protocol)) complain(`"${name}" is no web address: ${settings[name]}`);
      settings[name] = name === 'installationVideo' ? href : href.replace(/\/?$/, '/'); // all others are folders
    } catch {
      complain(`"${name}" is no address: ${settings[name]}`);
    }
  }
  return settings;
}

let asked: Promise<Settings> | undefined;

/** Read once, when first needed; a failed reading is tried again by the next caller. */
export function settings() {
  if (!asked) {
    asked = read();
    asked.catch(() => {
      asked = undefined;
    });
  }
  return asked;
}
