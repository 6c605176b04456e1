import { entity, text } from '@/core_kit/json/entity';

/** The user, as the factory that he is now connected to knows him. */
export const SetCurrentConnectFacEntity = entity({ userId: text, userName: text, userAreaCode: text, phonePlace: text });
