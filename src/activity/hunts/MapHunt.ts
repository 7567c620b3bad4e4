import { ActivityTimeUtil } from '#core/ActivityTimeUtil';
import { BoxUtil } from '#core/BoxUtil';
import { Capability } from '#core/Capability';
import { cm } from '#core/cm';
import type { HuntItemBean, In, Long, SpecialCountBean } from '#core/contracts/messages';
import type { Dict } from '#core/Dict';
import { flyTo } from '#core/gating/deliver';
import { gd } from '#core/gd';
import { LocalCache } from '#core/LocalCache';
import { uim } from '#core/late';
import { Notif } from '#core/Notif';
import { UIType } from '#core/registries/UIType';
import { ITEM } from '#core/tables/item';
import type { Row } from '#core/tables/Row';
import { readNumbers } from '#core/text/lists';
import { UIData } from '#core/UIData';
import { HuntModel } from '#net/messages/groups/HuntModel';
import { clock } from '#platform/clock';
import type { DropEntity } from '#world/entities/DropEntity';
import { JOINED_HUNT } from './enterHunt';
import { HuntCounts } from './HuntCounts';
import { present } from './HuntRecords';
import { drop } from './scatter';

type Spot = Row<'activityxunbaomap'>;

interface Progress {
    specialList: (SpecialCountBean | null)[];
    personCount?: number;
    summaryCount?: number;
    roleId?: Long;
}

/** What the player has just won, in the main hunt or in that of an activity. */
export type Winnings = { item: (HuntItemBean | null)[] };

const ON_MAP = 12;
const OPENS = 2;
const [OWN, OF_ALL] = [1, 2];
/** After a find: the player stands there, and what was found is gone. */
const [ARRIVES, VANISHES] = [500, 1000];
/** Until the treasures of the next hunt are asked for. */
const [SOON, AFTER_FIND] = [1000, 3600];

const cellOf = ({ pos }: Spot): readonly [x: number, y: number] => {
    const [x = 0, y = 0] = readNumbers(pos);
    return [x, y];
};
const priorityOf = ({ fortreasureId }: Spot): number => cm.fortreasures[fortreasureId]?.subPriority ?? 0;
/** The first one of the highest priority. */
const best = (spots: readonly Spot[]): Spot | null =>
    spots.reduce<Spot | null>(
        (chosen, spot) => (chosen && priorityOf(chosen) >= priorityOf(spot) ? chosen : spot),
        null,
    );

/** A hunt whose treasures lie on the map: whoever digs is carried to what it has won. */
export abstract class MapHunt extends HuntCounts {
    /** The activity whose hunt is shown now. */
    xunbaoWaAct: Row<'activitys'> | null = null;
    /** 1 own, 2 of all players. */
    shenjiaData: Dict<Progress> = {};
    /** The spots of this map. */
    FortreasureItems: Spot[] = [];
    /** Spot -> what lies there. */
    xunbaoItemEntity: Dict<DropEntity> = {};
    /** What was found and still has to go. */
    removeCache: DropEntity[] = [];
    /** The spot to which the player was carried last; -1: none. */
    xunbaoIndex = -1;
    /** Where the player's own find lies. */
    savePersonTargetCfg: Spot | null = null;
    personInitChange: SpecialCountBean[] = [];
    selfIsXunbao = false;
    /** Whether the treasures of this map have been put there. */
    shenjianInitCreateItem = false;
    /** Activity -> treasure -> item. */
    szXunbaoMap: Dict<Dict<number>> = {};
    /** The map whose treasures were put there. */
    private placedOn = 0;
    /** The last result that nobody has seen yet. */
    xunbaomsg: Winnings | null = null;
    xunbaoTime = 0;

    abstract addEffDrop(result: Winnings | null): void;

    /** Whoever comes to a map of hunts by another way, or starts anew there, digs for his last hunt, else for the first one. */
    joinHunt(map: number): void {
        if (this.xunbaoWaAct) return;
        const hunts = Object.values(cm.activitys).filter(row => {
            const [hunt, place = 0] = readNumbers(String(row.link));
            const leadsHere = hunt === row.id && cm.deliver[place]?.toMapId === map;
            return leadsHere && (ActivityTimeUtil.checkActivityLastTime(row)?.open ?? true);
        });
        const joined = LocalCache.getInstance().get(JOINED_HUNT);
        this.xunbaoWaAct = hunts.find(({ id }) => id === joined) ?? hunts[0] ?? null;
    }

    setXunbaoMap({ activityId, activityItemPoolBean }: In<11034>): void {
        const pool = present(activityItemPoolBean).map(({ treasureId, itemId }) => [treasureId, itemId] as const);
        this.szXunbaoMap = { [activityId]: Object.fromEntries(pool) };
    }

    udpateShenjiaXunbaoPerson(progress: Progress, key: number = OWN): void {
        if (!this.isOnMap) return;
        this.savePersonTargetCfg = null;
        this.personInitChange = this.take(progress, key);
        const found = this.uncover(this.personInitChange);
        if (found && this.xunbaomsg) this.savePersonTargetCfg = found;
    }

    udpateShenjiaXunbaoQuanfu(record: In<11031>, key: number = OF_ALL): void {
        if (!this.isOnMap) return;
        const free = this.FortreasureItems.filter(spot => spot.empty && spot.fortreasureId !== this.xunbaoIndex);
        if (record.summaryCount < (this.shenjiaData[key]?.summaryCount ?? 0)) this.renew();
        const changed = this.take(record, key);
        const found = this.uncover(changed);
        const result = record.roleId.equals(gd.player.uid) ? this.xunbaomsg : null;
        if (result) {
            this.goTo(found, free, result);
            if (!this.selfIsXunbao) return this.arrive(result);
        } else this.clearFound();
        this.checkXunBaoCreate([...changed, ...this.personInitChange]);
        if (record.summaryCount === 0 && this.xunbaoWaAct) HuntModel.ins().send35(this.xunbaoWaAct.id);
    }

    /** Puts the treasures on the map, once; `changed`: found just now, so that nothing new lies there yet. */
    checkXunBaoCreate(changed: readonly SpecialCountBean[]): void {
        const { curMapId } = gd.map;
        if (this.shenjianInitCreateItem && this.placedOn === curMapId) return; // its page may have asked from elsewhere
        this.placedOn = curMapId;
        const here = Object.entries(cm.activityxunbaomap).filter(([map]) => Number.parseInt(map, 10) === curMapId);
        this.FortreasureItems = here.flatMap(([, [spot]]) => spot ?? []);
        for (const spot of this.FortreasureItems) this.cover(spot, changed);
        this.shenjianInitCreateItem = true;
        this.personInitChange = [];
    }

    /** Forgets the map. Without `force` a hunt that goes on stays. */
    clearXunbaoEntity(force = false): void {
        if (!force && this.currentShowType === ON_MAP) return;
        for (const entity of Object.values(this.xunbaoItemEntity)) entity.dispose();
        this.clearFound();
        Object.assign(this, { xunbaoItemEntity: {}, shenjiaData: {}, FortreasureItems: [], personInitChange: [] });
        Object.assign(this, { xunbaoTime: 0, selfIsXunbao: false, xunbaomsg: null, savePersonTargetCfg: null });
        Object.assign(this, { xunbaoIndex: -1, shenjianInitCreateItem: false });
    }

    protected override get currentShowType(): number {
        return this.xunbaoWaAct?.showType ?? 0;
    }

    private get isOnMap(): boolean {
        return !this.xunbaoWaAct || this.currentShowType === ON_MAP;
    }

    /** The item that a hunt is about; 0: none. */
    private get featured(): number {
        return readNumbers(String(this.xunbaoWaAct?.param ?? ''))[0] ?? 0;
    }

    /** Another hunt has begun: its treasures lie there as soon as the player has seen his last find. */
    private renew(): void {
        const { xunbaoWaAct: hunt, placedOn: map } = this;
        const isThere = (): boolean => hunt !== null && hunt === this.xunbaoWaAct && map === gd.map.curMapId;
        if (!isThere()) return;
        clock.after(this.xunbaomsg ? AFTER_FIND : SOON, () => {
            if (!hunt || !isThere()) return;
            this.clearXunbaoEntity(true);
            HuntModel.ins().send33(hunt.id);
            HuntModel.ins().send30(hunt.id, map);
        });
    }

    /** Keeps the progress; answers what was found since. */
    private take(progress: Progress, key: number): SpecialCountBean[] {
        const known = present(this.shenjiaData[key]?.specialList ?? []);
        const changed = present(progress.specialList).filter(
            ({ treasureId, count }) =>
                count > 0 && !known.some(entry => entry.treasureId === treasureId && entry.count === count),
        );
        this.shenjiaData[key] = progress;
        this.sendNotif(Notif.mapHuntProgress, key);
        return changed;
    }

    /** What was found will go; answers the most precious spot of these. */
    private uncover(changed: readonly SpecialCountBean[]): Spot | null {
        const found = this.FortreasureItems.filter(spot => changed.some(one => one.treasureId === spot.fortreasureId));
        if (found.length) this.xunbaoIndex = -1;
        for (const { fortreasureId } of found) {
            const entity = this.xunbaoItemEntity[fortreasureId];
            if (entity) this.removeCache.push(entity);
            delete this.xunbaoItemEntity[fortreasureId];
        }
        return best(found);
    }

    private cover(spot: Spot, changed: readonly SpecialCountBean[]): void {
        const isTaken = changed.some(({ treasureId }) => treasureId === spot.fortreasureId);
        const pool = this.szXunbaoMap[this.xunbaoWaAct?.id ?? 0]?.[spot.fortreasureId];
        const prize = BoxUtil.getOne(String(spot.itemId || (!isTaken && pool) || ''));
        const hasBeam = !Capability.mobileUI || spot.isShow === 1;
        if (!prize) return;
        const { itemId, count } = prize; // the rest of it belongs to a bag
        this.xunbaoItemEntity[spot.fortreasureId] = drop({ itemId, count }, ...cellOf(spot), false, hasBeam);
    }

    /** Carries the player to what it has won: its own find, that of all, or any free place. */
    private goTo(found: Spot | null, free: readonly Spot[], { item }: Winnings): void {
        const { savePersonTargetCfg: own, featured } = this;
        const drawn = found ? null : free[Math.floor(Math.random() * free.length)];
        if (!found && !drawn) return;
        const chosen = found && own ? best([found, own]) : (own ?? found);
        this.xunbaoIndex = found && chosen ? chosen.fortreasureId : -1;
        const isFeatured = featured > 0 && present(item).some(({ itemId }) => itemId === featured);
        const special = isFeatured ? this.FortreasureItems.find(({ itemId }) => itemId === featured) : undefined;
        const target = special ?? chosen ?? drawn;
        if (target) flyTo(...cellOf(target), 0);
    }

    /** The player stands there in a moment: then it sees what it has won. */
    private arrive(result: Winnings): void {
        this.selfIsXunbao = true;
        this.xunbaomsg = null;
        clock.after(ARRIVES, () => {
            this.selfIsXunbao = false;
            this.showFeatured(result);
            this.addEffDrop(result);
        });
        clock.after(VANISHES, () => this.clearFound());
    }

    private showFeatured({ item }: Winnings): void {
        const { featured } = this;
        if (!featured || !present(item).some(({ itemId }) => itemId === featured)) return;
        const isBox = cm.item[featured]?.[ITEM.useType] === OPENS && cm.box[featured]?.isShow;
        const shown = isBox ? BoxUtil.getAllBox(featured)[0]?.itemId : featured;
        uim.show(UIType.ShenbingDialog, new UIData(shown, this.xunbaoWaAct));
    }

    private clearFound(): void {
        for (const entity of this.removeCache) entity.dispose();
        this.removeCache = [];
    }
}
