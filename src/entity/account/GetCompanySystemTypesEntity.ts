import { entity, text, type RecordOf } from '@/core_kit/json/entity';

/** A business type of a factory. Where it has a server, an id or a name of its own, they take the place of the factory's. */
export const GetCompanySystemTypesEntity = entity({
  systemType: text,
  systemTypeName: text,
  serverAddress: text,
  factoryId: text,
  factoryName: text,
});
export type GetCompanySystemTypesEntity = RecordOf<typeof GetCompanySystemTypesEntity>;
