import { js_gameVars } from '#core/settings';

const WORDS = /充值|首充|付款|累充|付费|消费|元|钱|额度|豪冲|购买|购|金额|gm|GM/g;

/** Mini-game hosts on iOS refuse texts about payments: there these words are left out. */
export function wxReplaceDangerStr<T>(value: T): T {
    if (!js_gameVars.WXGS || !js_gameVars.isIOS || typeof value !== 'string') return value;
    return value.replace(WORDS, '') as T & string;
}
