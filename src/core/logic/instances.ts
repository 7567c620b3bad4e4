import { cm } from '../cm';
import { gd } from '../gd';
import { HomeRightActiveType } from '../registries/mapEvents';

/** Buttons that only some instances have. */
export const FBButtonID = { hj: 1, guwu: 2, hql_tanmi: 3, qianghuashi: 4 } as const;

const TREASURE_MAPS: readonly number[] = [22, 24, 25, 26];

/** Whether the player is in an instance, on a battlefield or at an event: no task leads him out of it by itself. */
export function isInInstance(): boolean {
    const { curMapId } = gd.map;
    return gd.arpgInst.cfgId > 0 || Boolean(cm.mapPlay[curMapId] || cm.map[curMapId]?.mapquit);
}

/** Whether a button is of use on the map that is open. */
export function checkFuBenBtn(buttonId: number): boolean {
    const { config, curMapId } = gd.map;
    if (!config) return false;
    if (buttonId === FBButtonID.hj) return TREASURE_MAPS.includes(cm.mapPlay[curMapId]?.mapType ?? 0);
    if (buttonId !== FBButtonID.hql_tanmi || !gd.arpgInst.cfgId) return false;
    const instance = cm.duplicate[gd.arpgInst.cfgId];
    return instance?.mapId === curMapId && instance.duplicateType === HomeRightActiveType.TAN_MI_HUOQILIN;
}
