import { readFile } from './http/readFile';

/** What differs from one deployment to the next: `settings.json`, which lies beside `index.html`. Addresses may be relative to it. */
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
] as const;

async function read(): Promise<Settings> {
  const settings = JSON.parse(await readFile('settings.json')) as Settings;
  for (const name of addresses) settings[name] = new URL(settings[name], document.baseURI).href;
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
