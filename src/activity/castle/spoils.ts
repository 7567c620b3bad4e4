import { BoxUtil } from '#core/BoxUtil';
import { cm } from '#core/cm';
import { GridFactory } from '#core/GridFactory';
import { gd } from '#core/gd';
import { globalText } from '#core/globalValue';
import { readCost, readNumbers } from '#core/text/lists';

/** Which castle was won; the windows are opened with it. */
export const Siege = { crossServer: 0, local: 1 } as const;
const [BOXES, MERGED_BOXES] = [41713, 41714];

/** Something that the winners share out. */
export interface Spoil {
    itemId: number;
    count: number;
    /** 0: nobody has it yet. */
    state: number;
    /** What the server calls it. */
    cfg: number;
}

/** The spoils of the siege between servers. */
export function crossServerSpoils(): Spoil[] {
    const states = gd.union.sbkFPInfo?.rewardState ?? [];
    return Object.values(cm.sbkkfFenpei).flatMap(({ id, itemid }) => {
        const [item] = readCost(itemid);
        const state = states.find(one => one?.itemId === id)?.state ?? 0;
        return item ? { itemId: item.id, count: item.count, state, cfg: id } : [];
    });
}

/** The spoils of the own server's last siege. */
function localSpoils(): Spoil[] {
    const { sbkOpenCount, sbkFPRewardState } = gd.union;
    const boxes = readNumbers(globalText(gd.serv.hefu ? MERGED_BOXES : BOXES));
    return (BoxUtil.getBoxList(boxes[sbkOpenCount - 1] ?? 0) ?? []).map(({ itemId, count }) => ({
        itemId,
        count,
        cfg: itemId,
        state: sbkFPRewardState.find(one => one?.itemId === itemId)?.state ?? 0,
    }));
}

export const spoilsOf = (siege: number): Spoil[] => (siege === Siege.local ? localSpoils() : crossServerSpoils());

/** Things as they are: boxes stay shut. */
export const things = (reward: string) =>
    readCost(reward).map(({ id, count }) => GridFactory.createItemGridVo(id, null, count || 1));
