import { gd } from '#core/gd';
import { uim } from '#core/late';
import { Notif } from '#core/Notif';
import { UIType } from '#core/registries/UIType';
import { CrossunionoccupyModel } from '#net/messages/groups/CrossunionoccupyModel';
import { Long } from '#net/messages/Long';

const STARTED = 1;

interface Stronghold {
    npcId: number;
    /** 0: free to be taken. */
    state: number;
    guildId: string;
}

/** "NPC id#guild#state#guild id" */
function readStronghold(entry: string): Stronghold {
    const [npcId, , state, guildId = ''] = entry.split('#');
    return { npcId: Number(npcId), state: Number(state), guildId };
}

/** Starts or ends the capture of the stronghold in whose circle the player stands. */
export function followCapture(news: number): void {
    const { crossunionoccupy, player, arpgInst } = gd;
    const here = crossunionoccupy.allNpcInfo
        .map(readStronghold)
        .find(({ npcId }) => npcId === crossunionoccupy.curNpcId);
    if (news === Notif.captureCircleChanged) {
        const guild = player.unionid ?? Long.Zero;
        if (!arpgInst.isDuoqi) closeBar();
        else if (here?.guildId !== guild.toString())
            CrossunionoccupyModel.ins().send3(String(crossunionoccupy.curNpcId), guild, STARTED);
    } else if (!arpgInst.isDuoqi) return;
    else if (!here) openBar();
    else if (!crossunionoccupy.rid?.equals(player.uid)) return;
    else if (here.state === 0) uim.show(UIType.DuoQiProgressCtrl);
    else if (here.state === 1) {
        arpgInst.isDuoqi = false;
        closeBar();
    }
}

/** News of other flags don't make it begin anew. */
function openBar(): void {
    if (!uim.getUI(UIType.DuoQiProgressCtrl)) uim.show(UIType.DuoQiProgressCtrl);
}

function closeBar(): void {
    if (uim.getUI(UIType.DuoQiProgressCtrl)) uim.hide(UIType.DuoQiProgressCtrl);
}
