/*
 * Collects the own player's buffs from several places of the game data into one list for display.
 * A source whose condition does not hold leaves false, null or undefined in its place, and the
 * last step takes these out.
 */
import type { ARpgBuffVO } from '#core/contracts/types';
import { DateUtil } from '#core/DateUtil';
import { gd } from '#core/gd';
import { globalNumber } from '#core/globalValue';
import { Lang } from '#core/Lang';
import { registry } from '#world/ai/registry';
import { PlayerObject } from '#world/entities/objects/PlayerObject';
import type { ShownBuff } from '../target/ShownBuff';

const PET_BUFF = 37901;
/**
 * The first number is a key whose value is the highest level that still gets the beginners' entry,
 * the second the id of its text.
 */
const [BEGINNERS, BEGINNERS_TEXT] = [20001, 1146];
const NO_ORDERS_LEFT = 43234;

/** Everything that strengthens or weakens the own player, in the order of the list. */
export function buffArr(): ShownBuff[] {
    const { player, arpgInst, bag, operData, huangbangling } = gd;
    // Whole seconds, because the end times below are compared in seconds.
    const now = Math.floor(DateUtil.serverNow() / 1000);
    const record = registry.own?.fighterObject;
    // A fighter of another kind counts as none, and both of its lists then add nothing.
    const own = record instanceof PlayerObject ? record : null;
    const { Slaveinfo: creature } = arpgInst;
    const gold = bag.playGold;
    const orders = huangbangling.data;
    const buffs: (ShownBuff | ARpgBuffVO | false | null | undefined)[] = [
        creature && creature.endTime > now && { buffId: creature.buffId, endTime: creature.endTime },
        ...Object.values(player.spBuff),
        player.slBuff.shenlong && { ...player.slBuff, param: Lang.get('神龙护佑') },
        ...Object.values(own?.arpgBuffList ?? {}),
        ...(own?.foreverBuffer ?? []).map(buffId => ({ buffId })),
        player.autoPet() && { buffId: globalNumber(PET_BUFF), endTime: player.petOverTime },
        globalNumber(BEGINNERS) >= player.level && { param: Lang.getId(BEGINNERS_TEXT) },
        operData.operBuffId > 0 && { operBuffId: operData.operBuffId },
        gold && gold.expiredTime > now && { param: '打金', buffId: gold.itemId, endTime: gold.expiredTime },
        orders && orders.killCount <= 0 && { buffId: globalNumber(NO_ORDERS_LEFT) },
    ];
    // `typeof null` is 'object' too, so null needs its own check.
    return buffs.filter(buff => typeof buff === 'object' && buff !== null);
}
