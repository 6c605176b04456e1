import { version } from '@/../package.json';

/** Which build of the app this is. */
export const PackageInfo = {
  version,
  /** Grows with every version, so that the server can compare: 1.2.3 is 10203. */
  buildNumber: version.split('.').reduce((number, part) => number * 100 + parseInt(part), 0),
};
