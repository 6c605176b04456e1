import { fetchFiles } from 'page-loader';
import { forgetDrawn } from '@/core_kit/forgetDrawn';
import { FilePickerNativeUtil } from '@/core_kit/host/FilePickerNativeUtil';
import { showPressed } from '@/core_kit/pressed';
import { filePickerStrings } from '@/page_kit/phone/filePickerStrings';

// What the first screen can do without. It is there from a moment later on, whatever becomes of the network or of the server's files.
export { greetHost, tellHostOfLogout } from '@/account/hostAccount';
export { renew } from './renew';

FilePickerNativeUtil.texts = filePickerStrings;
showPressed();
forgetDrawn();

// When a login ends, the way to the page may be cut off. It lies ready, and takes up no memory before it runs.
setTimeout(() => fetchFiles(() => import('@/pages/dv/account/Login/LoginPage')), 5000);
