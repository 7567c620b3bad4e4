/*
 * Keeps which destinies are unlocked and which continents have had their title claimed, and
 * answers what can be done next. A full list from the server replaces both arrays, while single
 * confirmations append to one of them; the notification follows the change, so listeners read the
 * new state. The other answers are derived at each call from these arrays, the tables and the bag.
 * Sublimation builds on them: a complete continent opens it, and the number of complete ones sets
 * its level limit.
 */
import { cm } from '#core/cm';
import type { LinggentianmingContract } from '#core/contracts/LinggentianmingContract';
import type { In } from '#core/contracts/messages';
import { DataBase } from '#core/DataBase';
import { gd } from '#core/gd';
import { Lang } from '#core/Lang';
import { Logic } from '#core/Logic';
import { ncm } from '#core/late';
import { Notif } from '#core/Notif';
import { UIType } from '#core/registries/UIType';
import { ITEM } from '#core/tables/item';
import type { Row } from '#core/tables/Row';
import { LinggentianmingModel } from '#net/messages/groups/LinggentianmingModel';

/** States of a destiny, and of a continent's title. */
const [CLOSED, READY, DONE] = [0, 1, 2];
const GREEN = 2682625;
const SUBLIMATION = 1;
/**
 * Equals READY in LinggenShengHuaData, which checkUpOne returns; the two must stay the same.
 */
const POSITION_READY = 3;
/** So many uses silence the red dot. */
const MOST_USES = 100;
/** Things that feed positions. */
const FOOD = 1;

type Destiny = Row<'linggentianming'>;

/** Which destinies of the zodiac the player has unlocked, continent by continent. */
export class LinggentianmingData extends DataBase implements LinggentianmingContract {
    tianmingList: number[] = [];
    chenghaoList: number[] = [];

    override sendLoginReq(): void {
        LinggentianmingModel.ins().send1();
    }

    updteAllList({ LingGenTianMingCidList, goalsCidList }: In<233011>): void {
        this.tianmingList = LingGenTianMingCidList;
        this.chenghaoList = goalsCidList;
        this.sendNotif(Notif.destiniesArrived);
    }

    resoverlock(id: number): void {
        this.tianmingList.push(id);
        ncm.err(Lang.get('激活成功'), GREEN);
        this.sendNotif(Notif.destinyActivated);
    }

    resoverChenghao(area: number): void {
        this.chenghaoList.push(area);
        ncm.err(Lang.get('恭喜获得奖励'), GREEN);
        this.sendNotif(Notif.destinyContinentClaimed);
    }

    getHasNum(): number {
        return this.tianmingList.length;
    }

    /**
     * The argument is compared with destiny ids and is also the key into the item table, so a
     * destiny's own id is expected here; getCanlockByBagId accepts the itemid as well.
     */
    getCanlockById(itemId: number): number {
        if (this.tianmingList.includes(itemId)) return DONE;
        const item = cm.item[itemId];
        // An unmet condition closes the destiny even if the thing lies in the bag;
        // getCanlockByBagId does not ask for the condition.
        if (!item || !Logic.checkCondition(item[ITEM.condition])) return CLOSED;
        return gd.bag.getCount(itemId, true) > 0 ? READY : CLOSED;
    }

    getCanlockByBagId(itemId: number): number {
        const destiny = destinyOf(itemId);
        if (destiny && this.tianmingList.includes(destiny.id)) return DONE;
        return gd.bag.getCount(itemId, true) > 0 ? READY : CLOSED;
    }

    canChenghaoByType(area: number): number {
        if (!this.isComplete(area)) return CLOSED;
        return this.chenghaoList.includes(area) ? DONE : READY;
    }

    /** The first continent where something can be unlocked or claimed; 0: none. */
    checkupHint(): number {
        // Integer keys are listed in rising order, so the lowest continent with something to do
        // wins.
        for (const area of areas()) {
            const ready = cm.linggentianming[area]?.find(({ id }) => this.getCanlockById(id) === READY);
            if (ready) return ready.area;
            if (this.canChenghaoByType(area) === READY) return area;
        }
        return 0;
    }

    getPage(): number {
        return this.checkupHint() || 1;
    }

    canOpenShenghua(): boolean {
        return areas().some(area => this.isComplete(area));
    }

    getTianmingArea(itemId: number): number {
        // Besides the id itself, the bound twin of that item leads to the same continent; an
        // unknown item gives 0.
        const found = destinies().find(({ id }) => id === itemId || cm.item[id]?.[ITEM.boundTwin] === itemId);
        return found?.area ?? 0;
    }

    getOpenArea(): number {
        // The floor of 1 lets checkUpOne allow the first ten levels even while no continent is
        // complete.
        return Math.max(1, areas().filter(area => this.isComplete(area)).length);
    }

    checkRed(): boolean {
        const { linggenshenghua } = gd;
        // All five conditions must hold; a use count of 99 still passes, 100 does not.
        return (
            Logic.checkOpenLevel(UIType.LinggenLifeUpPop, SUBLIMATION) &&
            this.canOpenShenghua() &&
            linggenshenghua.maxUseCount < MOST_USES &&
            gd.bag.checkItemByType2(FOOD) > 0 &&
            linggenshenghua.SHENGXIAO_POS.some(position => linggenshenghua.checkUpOne(position) === POSITION_READY)
        );
    }

    private isComplete(area: number): boolean {
        const rows = cm.linggentianming[area];
        // A continent absent from the table is not complete, whereas an empty list of rows would
        // be, since every holds for no elements.
        return rows?.every(({ id }) => this.tianmingList.includes(id)) ?? false;
    }
}

const areas = (): number[] => Object.keys(cm.linggentianming).map(Number);

/**
 * Flattened anew at each call, so rows that are added or replaced later are found.
 */
const destinies = (): Destiny[] => Object.values(cm.linggentianming).flat();

/** The destiny that a thing unlocks. */
export const destinyOf = (itemId: number): Destiny | undefined =>
    destinies().find(({ id, itemid }) => id === itemId || itemid === itemId);
