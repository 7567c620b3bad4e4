import { CallBack3 } from '#core/CallBack3';
import { cm } from '#core/cm';
import type { AlertDialog } from '#core/contracts/types';
import { deliverToFindNpc } from '#core/gating/deliver';
import { gd } from '#core/gd';
import { Lang } from '#core/Lang';
import { late, uim } from '#core/late';
import { UIType } from '#core/registries/UIType';
import { DuplicateModel } from '#net/messages/groups/DuplicateModel';

const WAY_OUT = 123140;

/** Asks whether to leave the map; `answered` hears which button it was. Without a map nothing is asked. */
export function askToLeave(text: string | number, answered: (answer: number) => unknown): AlertDialog | null {
    if (!cm.map[gd.map.curMapId]) return null;
    const buttons = [Lang.get('取消'), Lang.get('确定')];
    return late.AlertDialog.showAlert(Lang.get(text), '', buttons, new CallBack3(answered));
}

/**
 * Remembers the instance or battle that the player is in; answers later whether he still is. What belongs to one leads
 * out of no later one, nor on from it.
 */
export function thisRun(): () => boolean {
    const run = (): string => [gd.map.curMapId, gd.arpgInst.cfgId, gd.arpgInst.createTime].join();
    const remembered = run();
    return () => run() === remembered;
}

/** The way out of where the player is now. */
export function wayOut(): () => void {
    const isHere = thisRun();
    return () => {
        if (isHere()) DuplicateModel.ins().send3();
    };
}

/** Leads out of the instance, or off the map. */
export function leaveMap(): void {
    if (uim.getUI(UIType.DigButtonCtrl)) uim.hide(UIType.DigButtonCtrl);
    if (cm.duplicate[gd.arpgInst.cfgId]?.mapId === gd.map.curMapId) DuplicateModel.ins().send3();
    else deliverToFindNpc(WAY_OUT, true, { goesOn: true });
}
