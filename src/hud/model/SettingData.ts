import { cm } from '#core/cm';
import { constants } from '#core/constants';
import type { Long } from '#core/contracts/messages';
import type { SettingContract } from '#core/contracts/SettingContract';
import { DataBase } from '#core/DataBase';
import { gd } from '#core/gd';
import { globalNumber } from '#core/globalValue';
import { Lang } from '#core/Lang';
import { Logic } from '#core/Logic';
import { ncm, uim } from '#core/late';
import { isInInstance } from '#core/logic/instances';
import { Notif } from '#core/Notif';
import { PatrolState, PlayMode } from '#core/registries/PlayMode';
import { Setting } from '#core/registries/Setting';
import { UIType } from '#core/registries/UIType';
import { writeSetting } from '#core/writeSetting';
import { clock, type Timer } from '#platform/clock';
import { isAlive } from '#world/ai/enemies';
import { isWantedOn } from '#world/ai/prey';
import { registry } from '#world/ai/registry';
import { journey } from '#world/map/journey';
import { isSentHome } from '#world/scene/mapPlaces';
import { followViewScale } from './viewScale';
import { watchHealth } from './watchHealth';

const LOOK = 500;
const SCROLL_COOLDOWN = 5000;
/** What takes the player away, and the quick-use slot of the artifact that does the same. */
const RETURN_SCROLL = { item: 407, slot: 10001 };
const RANDOM_SCROLL = { item: 404, slot: 10002 };
const RANDOM_SCROLL_ROW = 16001;
const MOST_SCROLLS = 999;
/** The settings of the three potions, the best one first. */
const POTIONS = [1232, 1231, 1230] as const;
const ATTACK_EVERY = 2000;
const TRAVEL = 3000;
/** Ms after a flight for his life until he returns to his prey. */
const RECOVERS = 8000;
/** Fights around the cell where it began, or all over the map. */
const [STAYS, ROAMS] = [0, 1];

/** What the settings do by themselves: drinking, fleeing, buying scrolls, and fighting on a chosen map without end. */
export class SettingData extends DataBase implements SettingContract {
    /** The offer to buy potions may still be shown. */
    showBuyYaoRemind = true;
    guajitype = STAYS;
    /** How often the player died on the chosen maps. */
    mapDeadCount = 0;
    /** The chosen maps. */
    allmapid: number[] = [];
    /** When the last potion, and the last scroll, was used. */
    _lastDrug1 = Number.NEGATIVE_INFINITY;
    private isLacking = false;
    private _lastDrug4 = Number.NEGATIVE_INFINITY;
    private selectkillKey: Timer | null = null;
    private selectkillKey1: Timer | null = null;
    private returning: Timer | null = null;
    /** After a login, or a revival: what the settings switch on begins once the player stands on a map. */
    private hasBegun = true;
    /** He fights without end on the chosen map, or was sent away from there: then he is taken back. */
    private isEndless = false;

    constructor() {
        super();
        clock.every(LOOK, () => {
            watchHealth(this);
            followViewScale();
            if (!registry.own) return;
            if (this.hasBegun && !isSentHome()) this.isEndless = this.allmapid.includes(gd.map.curMapId);
            if (this.hasBegun) return;
            this.hasBegun = true;
            this.checkSuperGuajia(this.isEndless);
        });
    }

    beginAnew(): void {
        this.hasBegun = false;
    }

    /** The potion to drink now; 0: none. */
    getYaoItemid(): number {
        for (const id of POTIONS) {
            const item = constants.chiyaoItem[id - 1230]?.[0] ?? 0;
            if (item && gd.player.getSetState(id) && gd.bag.getCount(item) > 0) return item;
        }
        return 0;
    }

    chiyao(): void {
        const item = this.getYaoItemid();
        if (!item) return;
        gd.bag.sendReqUseItem(1, item);
        this._lastDrug1 = clock.now;
    }

    /** Offers to buy potions when all are used up, until there are some again. */
    offerPotions(): void {
        const isLacking = POTIONS.some(id => gd.player.getSetState(id)) && !this.getYaoItemid();
        if (isLacking === this.isLacking) return;
        this.isLacking = isLacking;
        if (this.showBuyYaoRemind || !isLacking) gd.bag.sendNotif(Notif.potionOffer, Number(isLacking));
    }

    goHome(kind = 0): void {
        if (!this.isRested()) return;
        if (kind !== 1) {
            if (scrollOf(RANDOM_SCROLL)) this.returnLater();
            return this.autoBuySuiji();
        }
        if (useScroll(RETURN_SCROLL)) gd.autopatrol.changeMap = PatrolState.healing;
        this._lastDrug4 = clock.now;
    }

    canGoHome(): boolean {
        return scrollOf(RETURN_SCROLL) !== null;
    }

    autoBuySuiji(): void {
        if (!this.isRested()) return ncm.err(Lang.get('cd未冷却'));
        if (!useScroll(RANDOM_SCROLL) && gd.player.getSetState(Setting.buyScrolls)) buyScrolls();
        this._lastDrug4 = clock.now;
    }

    /**
     * Goes to the chosen map and fights there, unless the player has died too often. `travels` false: he has gone elsewhere
     * himself, and fights on once he is back.
     */
    checkSuperGuajia(travels = true): void {
        const { [Setting.superFight]: wanted, [Setting.superFightDeaths]: limit } = gd.player.settingDic;
        if (!wanted?.state) return;
        this.stopcheck();
        if (limit?.state && this.mapDeadCount >= limit.value) {
            writeSetting(Setting.superFight, { state: false, value: wanted.value, value2: wanted.value2 });
            return;
        }
        if (limit && !limit.state && this.mapDeadCount > 0) return uim.hide(UIType.SuperGuajiPop);
        if (!registry.own || !isAlive(registry.own)) return;
        this.allmapid = [wanted.value];
        if (!travels || this.allmapid.includes(gd.map.curMapId)) return this.attackOnAndOn();
        const map = cm.map[wanted.value];
        if (!map || !Logic.checkCondition(map.condition)) return;
        Logic.deliverToFindNpc(map.deliver);
        this.selectkillKey1 = clock.after(TRAVEL, () => this.attackOnAndOn());
    }

    stopcheck(): void {
        clock.cancel(this.selectkillKey);
        clock.cancel(this.selectkillKey1);
        this.selectkillKey = this.selectkillKey1 = null;
        this.guajitype = STAYS;
    }

    clearMapGuaji(): void {
        this.allmapid = [];
        this.mapDeadCount = 0;
    }

    /** Fights on, if anything has stopped the player on the chosen map; the auto-fight finds the monsters. */
    autoKillSelectMonster(): void {
        if (!gd.player.getSetState(Setting.superFight)) return this.stopcheck(); // another role
        const { own } = registry;
        if (!own || !isAlive(own) || !this.allmapid.includes(gd.map.curMapId)) return;
        this.guajitype = ROAMS;
        gd.arpgInst.setAutoFight(PlayMode.fight);
    }

    private attackOnAndOn(): void {
        if (this.selectkillKey) return;
        uim.offer(UIType.SuperGuajiPop);
        this.selectkillKey = clock.every(ATTACK_EVERY, () => this.autoKillSelectMonster());
        this.autoKillSelectMonster();
    }

    /** Whoever leaves the prey of his task only to save his life goes back to it, unless he does something else meanwhile. */
    private returnLater(): void {
        clock.cancel(this.returning);
        const { decision } = journey;
        const isHunting = (): boolean => {
            const { arpgInst, map } = gd;
            const isFree = !isInInstance() && !this.allmapid.includes(map.curMapId);
            return isFree && arpgInst.autoFightType === PlayMode.fight && isWantedOn(map.curMapId);
        };
        if (!isHunting()) return;
        this.returning = clock.after(RECOVERS, () => {
            if (journey.decision === decision && isHunting()) gd.task.gotask(gd.task.ingTaskid);
        });
    }

    private isRested(): boolean {
        return clock.now - this._lastDrug4 >= SCROLL_COOLDOWN;
    }
}

interface Scroll {
    item: number;
    slot: number;
}

/** The artifact, else a scroll of the bag. */
function scrollOf({ item, slot }: Scroll): { itemId: number; lid?: Long } | null {
    const held = gd.bag.handItems[slot];
    if (held && held.itemId === gd.bag.getShenqiItem(slot)) return held;
    return gd.bag.getCount(item) > 0 ? { itemId: item } : null;
}

/** Answers whether there was one. */
function useScroll(scroll: Scroll): boolean {
    const found = scrollOf(scroll);
    if (found) gd.bag.sendReqUseItem(1, found.itemId, 0, found.lid);
    return found !== null;
}

function buyScrolls(): void {
    const row = cm.store[globalNumber(RANDOM_SCROLL_ROW)];
    const price = row && gd.store.getNextPrice(row);
    if (!price) return;
    const count = Math.min(MOST_SCROLLS, Math.floor(gd.bag.getCount(row.moneyType, true) / price));
    if (count > 0) gd.store.commonBuy(row, count);
}
