import type { Target } from '@/entity/Target';
import type { ApiRequest } from '@/network/Api';
import { MacDetailApi } from '@/network/api/MacDetailApi';
import { MoldApi } from '@/network/api/MoldApi';
import { convert } from '@/network/convert';

/** The name of a machine or a mould that a link has chosen: the link could call it by another one's. */
export const askForName = (target: Target, id: string): ApiRequest<string | null> =>
  target === 'device'
    ? convert(MacDetailApi.getHomeMacDetail(id), ({ data, ...rest }) => ({ ...rest, data: data?.[0]?.machineName ?? null }))
    : convert(MoldApi.scanCodeGetMold(id), ({ data, ...rest }) => ({ ...rest, data: data && (data.mouldName ?? data.mouldNo) }));
