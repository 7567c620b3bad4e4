import { cm } from '#core/cm';
import { constants } from '#core/constants';
import type { SettingContract } from '#core/contracts/SettingContract';
import type { Entity, FighterObject, MonsterObject } from '#core/contracts/types';
import { DataBase } from '#core/DataBase';
import { gd } from '#core/gd';
import { globalNumber } from '#core/globalValue';
import { Lang } from '#core/Lang';
import { Logic } from '#core/Logic';
import { emIns, ncm } from '#core/late';
import { RoleModel } from '#net/messages/groups/RoleModel';
import { clock, type Timer } from '#platform/clock';
import { HealthMonitor } from './HealthMonitor';

const SCROLL_COOLDOWN = 5000;
const RETURN_SCROLL = { item: 407, hand: 10001 };
const RANDOM_SCROLL = { item: 404, hand: 10002 };
const RANDOM_SCROLL_ROW = 16001;
const MOST_SCROLLS = 999;
const POTIONS = [1232, 1231, 1230] as const;
const BUY_SCROLLS = 1180;
const SUPER_FIGHT = 1178;
const DEATHS = 1179;
const HOME_TO_HEAL = 2;
const ATTACK_EVERY = 2000;
const TRAVEL = 3000;
const AUTO_FIGHT = 1;

/** What the settings do by themselves: drinking, fleeing, buying scrolls, and fighting on a chosen map without end. */
export class SettingData extends DataBase implements SettingContract {
    showBuyYaoRemind = true;
    guajitype = 0;
    /** Deaths on the chosen map. */
    mapDeadCount = 0;
    /** The maps of the chosen area. */
    allmapid: number[] = [];
    private _lastDrug4 = Number.NEGATIVE_INFINITY;
    private attacks: Timer | null = null;
    private travel: Timer | null = null;
    private readonly monitor = new HealthMonitor(this);

    override sendLoginReq(): void {
        this.monitor.start();
    }

    getYaoItemid(): number {
        for (const id of POTIONS) {
            if (!gd.player.getSetState(id)) continue;
            const item = constants.chiyaoItem[id - 1230]?.[0] ?? 0;
            if (item && gd.bag.getCount(item) > 0) return item;
        }
        return 0;
    }

    chiyao(): void {
        const item = this.getYaoItemid();
        if (item) gd.bag.sendReqUseItem(1, item);
    }

    goHome(kind = 0): void {
        if (clock.now - this._lastDrug4 < SCROLL_COOLDOWN) return;
        if (kind !== 1) return this.autoBuySuiji();
        if (this.useScroll(RETURN_SCROLL)) gd.autopatrol.changeMap = HOME_TO_HEAL;
        this._lastDrug4 = clock.now;
    }

    autoBuySuiji(): void {
        if (clock.now - this._lastDrug4 < SCROLL_COOLDOWN) return ncm.err(Lang.get('cd未冷却'));
        if (!this.useScroll(RANDOM_SCROLL) && gd.player.getSetState(BUY_SCROLLS)) this.buyScrolls();
        this._lastDrug4 = clock.now;
    }

    checkSuperGuajia(): void {
        const { settingDic } = gd.player;
        const wanted = settingDic[SUPER_FIGHT];
        if (!wanted?.state) return;
        this.stopcheck();
        const limit = settingDic[DEATHS];
        if (limit?.state && this.mapDeadCount >= limit.value) {
            RoleModel.ins().send23(SUPER_FIGHT, 0, 2, wanted.value, wanted.value2);
            return;
        }
        if (limit && !limit.state && this.mapDeadCount > 0) return;
        if (emIns.firstPlayer?.fighterObject.isDead) return;
        this.allmapid = [wanted.value];
        if (this.allmapid.includes(gd.map.curMapId)) {
            this.attackOnAndOn();
            return;
        }
        const map = cm.map[wanted.value];
        if (!map || !Logic.checkCondition(map.condition)) return;
        Logic.deliverToFindNpc(map.deliver);
        this.travel = clock.after(TRAVEL, () => this.attackOnAndOn());
    }

    stopcheck(): void {
        clock.cancel(this.attacks);
        clock.cancel(this.travel);
        this.attacks = this.travel = null;
    }

    clearMapGuaji(): void {
        this.allmapid = [];
        this.mapDeadCount = 0;
    }

    /** One look for the nearest monster; who has one fights on by itself. */
    autoKillSelectMonster(): void {
        const own = emIns.firstPlayer;
        if (!own || own.fighterObject.isDead || !this.allmapid.includes(gd.map.curMapId)) return;
        const alive = Object.values(emIns.getAllMonster()).filter(({ fighterObject }) => isFair(fighterObject));
        const far = (one: Entity): number => Math.hypot(one.gridX - own.gridX, one.gridY - own.gridY);
        const [nearest] = alive.sort((a, b) => far(a) - far(b));
        if (nearest && !emIns.lastSelect) emIns.selectEntity(nearest.uid);
        gd.arpgInst.setAutoFight(AUTO_FIGHT);
    }

    private attackOnAndOn(): void {
        if (this.attacks) return;
        this.autoKillSelectMonster();
        this.attacks = clock.every(ATTACK_EVERY, () => this.autoKillSelectMonster());
    }

    /** The artifact in the hand first, else a scroll of the bag; answers whether there was one. */
    private useScroll({ item, hand }: { item: number; hand: number }): boolean {
        const held = gd.bag.handItems[hand];
        if (held && held.itemId === gd.bag.getShenqiItem(hand)) {
            gd.bag.sendReqUseItem(1, held.itemId, 0, held.lid);
            return true;
        }
        if (gd.bag.getCount(item) <= 0) return false;
        gd.bag.sendReqUseItem(1, item);
        return true;
    }

    private buyScrolls(): void {
        const row = cm.store[globalNumber(RANDOM_SCROLL_ROW)];
        if (!row?.price) return;
        const count = Math.min(MOST_SCROLLS, Math.floor(gd.bag.getCount(row.moneyType, true) / Number(row.price)));
        if (count > 0) gd.store.commonBuy(row, count);
    }
}

const isFair = (fighter: FighterObject): boolean => !fighter.isDead && (fighter as MonsterObject).config?.type !== 15;
