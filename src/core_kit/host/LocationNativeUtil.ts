import { HostShell } from './HostShell';

export interface LocationResult {
  address: string;
  longitude: number;
  latitude: number;
}

export const LocationNativeUtil = {
  /** Where the phone is; null when that can't be found out. */
  startLocation: () => HostShell.ask('location', 'startLocation') as Promise<LocationResult | null>,
  stopLocation: () => HostShell.ask('location', 'stopLocation'),
};
