import { cm } from '#core/cm';
import type { CangBaoTuContract } from '#core/contracts/CangBaoTuContract';
import type { In, Long } from '#core/contracts/messages';
import type { Entity } from '#core/contracts/types';
import { DataBase } from '#core/DataBase';
import { gd } from '#core/gd';
import { Lang } from '#core/Lang';
import { emIns, ncm, uim } from '#core/late';
import { Notif } from '#core/Notif';
import { PlayMode } from '#core/registries/PlayMode';
import { UIType } from '#core/registries/UIType';
import type { Row } from '#core/tables/Row';
import { readCost } from '#core/text/lists';
import { UIData } from '#core/UIData';
import { MapModel } from '#net/messages/groups/MapModel';

/** Its count in the bag is the number of digs that are left. */
const TREASURE_MAP = 4615;
/** Maps on which every dig costs something. */
const DIG_MAPS = [550, 551];
const OPEN_TO_ALL = 75;
/** Answers of `checkCanPick`. */
const Pick = { yes: 1, ask: -2, noCorpse: -3, usedUp: -4 } as const;

/** Treasure maps and treasure books: where to dig, and what was found. */
export class CangBaoTuData extends DataBase implements CangBaoTuContract {
    cbtLeftCount = 0;
    /** 1: the boss of the instance is killed. */
    cbtBossState = 0;
    /** The treasure book that is open. */
    bookItemid = 0;
    cangBaoTuStoreInfo: In<106007> | null = null;
    bookDugIndexs: number[] = [];
    bookReward: { itemId: number[]; count: number[] }[] = [];
    /** The last thing that was asked for is the statue of a task. */
    isMoBai = false;

    getPos(record: In<106002>): void {
        uim.show(UIType.CangBaoTuCtrl, new UIData(record));
    }

    getReward(records: In<106003>): void {
        const sums = new Map<number, number>();
        for (const record of records)
            if (record) sums.set(record.itemId, (sums.get(record.itemId) ?? 0) + record.count);
        const rewards = [...sums].flatMap(([itemId, count]) => (count ? [{ itemId, count }] : []));
        uim.show(UIType.CangBaoTuPop, new UIData(rewards.sort((a, b) => b.itemId - a.itemId)));
    }

    updateCbtCount(count: number): void {
        this.cbtLeftCount = count;
        gd.bag.updateItemUseNum(TREASURE_MAP, count);
        this.sendNotif(Notif.treasureMapUsesChanged);
    }

    getCbtBossState(state: number): void {
        this.cbtBossState = state;
        this.sendNotif(Notif.treasureBossStateChanged);
    }

    updateCangBaoTuStoreInfo(record: In<106007>): void {
        this.cangBaoTuStoreInfo = record;
        this.sendNotif(Notif.treasureStoreDrawn);
    }

    checkCanPick(row: Row<'monster'>, entity: Entity): number {
        this.isMoBai = false;
        if (this.bookItemid > 0) return Pick.yes;
        if (row.gather) {
            const { canSearchCorpse } = entity.fighterObject as { canSearchCorpse?: boolean };
            return canSearchCorpse && gd.arpgInst.checkCJCorpse() ? Pick.yes : Pick.noCorpse;
        }
        if (row.id === gd.task.getTaskPinkID()) {
            this.isMoBai = row.name.includes('雕像');
            return Pick.yes;
        }
        if (row.group) {
            const isUsedUp = (gd.boss.getBossDropCount(row.id) ?? 0) >= gd.boss.getBossMaxCountById(row.id);
            return isUsedUp ? Pick.usedUp : Pick.yes;
        }
        const isOpen = gd.arpgInst.dupstate === 1 || cm.map[gd.map.curMapId]?.cls === OPEN_TO_ALL;
        return isOpen ? Pick.yes : Pick.ask;
    }

    sendCaiji(entityId: Long, row: Row<'monster'>): boolean {
        if (DIG_MAPS.includes(gd.map.curMapId) && !this.checkCost()) {
            gd.arpgInst.setAutoFight(PlayMode.byHand);
            ncm.err(Lang.get('道具不足'));
            return false;
        }
        if (cm.jindutime[row.id]?.restrict1 === 1 && gd.bag.emptyItemGridCount <= 0) {
            ncm.err(Lang.get('背包空间不足'));
            return false;
        }
        const entity = emIns.getEntity(entityId.toString());
        const answer = entity ? this.checkCanPick(row, entity) : Pick.noCorpse;
        if (answer === Pick.usedUp) ncm.err(Lang.get('次数不足'));
        if (answer !== Pick.yes && answer !== Pick.ask) return false;
        MapModel.ins().send41(1, entityId);
        gd.arpgInst.miningTargetUid = entityId;
        return answer === Pick.yes;
    }

    checkCost(): boolean {
        const row = this.bookItemid ? cm.baotucost[this.bookItemid]?.[this.bookDugIndexs.length + 1] : undefined;
        const [price] = readCost(row?.cost ?? '');
        return price !== undefined && gd.bag.getCount(price.id, true) >= price.count;
    }
}
