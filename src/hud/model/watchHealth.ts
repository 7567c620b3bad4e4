import { cm } from '#core/cm';
import { DateUtil } from '#core/DateUtil';
import { gd } from '#core/gd';
import { ITEM } from '#core/tables/item';
import { clock } from '#platform/clock';
import { isAlive } from '#world/ai/enemies';
import { registry } from '#world/ai/registry';
import type { SettingData } from './SettingData';

/** Settings: what is done below a share of hit points, or of mana, in percent. */
const FLEE = { home: 1170, anywhere: 1140 };
const DRINK = { forLife: 1187, forMana: 1188 };
const AT_HOME = 1;
/** So many ms the server may take to answer for a potion. */
const ANSWER = 1000;

/** One look at the player's health: drinks, or flees, as the protection settings say. Nobody flees from a safe place. */
export function watchHealth(setting: SettingData): void {
    const { own } = registry;
    if (!own || !isAlive(own)) return;
    const { truehp, maxHp, trueInner, maxInner } = own.fighterObject;
    const life = maxHp ? (100 * truehp) / maxHp : 100;
    const mana = maxInner ? (100 * trueInner) / maxInner : 100;
    if (!gd.arpgInst.issafe) {
        if (isBelow(FLEE.home, life) && setting.canGoHome()) setting.goHome(AT_HOME);
        else if (isBelow(FLEE.anywhere, life)) setting.goHome();
    }
    if (!isBelow(DRINK.forLife, life) && !isBelow(DRINK.forMana, mana)) return;
    if (isReady(setting)) setting.chiyao();
    setting.offerPotions();
}

function isBelow(settingId: number, share: number): boolean {
    const setting = gd.player.getSettingValue(settingId);
    return Boolean(setting?.state) && share < (setting?.value ?? 0);
}

/** Whether the next potion can be drunk by now. */
function isReady(setting: SettingData): boolean {
    const itemId = setting.getYaoItemid();
    const group = cm.item[itemId]?.[ITEM.coolDownGroup] ?? 0;
    const rests = (gd.player.itemGroupCdDic[group] ?? 0) > DateUtil.serverNow();
    return itemId > 0 && !rests && clock.now - setting._lastDrug1 >= ANSWER;
}
