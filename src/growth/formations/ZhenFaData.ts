/*
 * Keeps the server's latest record of soul ring and footprints and answers questions about it. The
 * record is requested at login, and each one that arrives replaces the last, updates the suit
 * level and the player's copy of the ring level, and then notifies the windows. The level getters
 * read from that record and give 0 while there is none. The two hints build on them to tell
 * whether a level can be raised now.
 */
import { cm } from '#core/cm';
import type { In } from '#core/contracts/messages';
import type { ZhenFaContract } from '#core/contracts/ZhenFaContract';
import { DataBase } from '#core/DataBase';
import { gd } from '#core/gd';
import { Lang } from '#core/Lang';
import { Logic } from '#core/Logic';
import { ncm } from '#core/late';
import { Notif } from '#core/Notif';
import { TextStyle } from '#core/registries/TextStyle';
import { UIType } from '#core/registries/UIType';
import { getCol } from '#core/text/getCol';
import { MagiccircleModel } from '#net/messages/groups/MagiccircleModel';
import { isCostHeld } from '../shared/heldCost';

type Bean = NonNullable<In<245003>['magicCircleBeanList'][number]>;

/** Tabs of the window. */
export const ZhenFaPopRadio = { zhenFa: 0, zuJi: 1 } as const;
/** Places in the server's list, and kinds in the table. */
const [RING, FOOTPRINTS] = [0, 2];
/**
 * These are keys of cm.zhenfa and differ from the places in the list: the ring is at place 0 but
 * has type 1, the footprints are at place 2 but have type 3.
 */
const [RING_TYPE, FOOTPRINT_TYPE] = [1, 3];
const NO_FOOTPRINTS: Bean = { zhuFuTime: 0, baoJi: 0, progress: 0, level: 0, type: FOOTPRINT_TYPE };

/** The soul ring around the player's feet, and the footprints. */
export class ZhenFaData extends DataBase implements ZhenFaContract {
    zhenFaData: In<245003> | null = null;
    suitLevel = 0;

    override sendLoginReq(): void {
        MagiccircleModel.ins().send1();
    }

    updateCMDResMagicCircleInfoMessage(record: In<245003>): void {
        this.zhenFaData = record;
        if (record.magicCircleBeanList.some(bean => bean?.baoJi))
            ncm.err(Lang.get('触发暴击,获得额外进度值'), getCol(TextStyle.good));
        // The row is looked up by its id, while the level is what gets kept; an id without a row
        // gives suit level 0.
        const suit = Object.values(cm.fazhenSuit).find(({ id }) => id === record.circleSuitConfigId);
        this.suitLevel = suit?.level ?? 0;
        // The getter reads zhenFaData, so the record must be stored before this line. The notice
        // comes last, so listeners find all the values up to date.
        gd.player.zhenFaLV = this.getZHenFaLevel();
        this.sendNotif(Notif.formationChanged);
    }

    getZHenFaLevel(): number {
        return this.zhenFaData?.magicCircleBeanList[RING]?.level ?? 0;
    }

    getZuJiData(): Bean {
        // A copy is handed out, so a caller that changes it leaves the shared constant alone.
        return this.zhenFaData?.magicCircleBeanList[FOOTPRINTS] ?? { ...NO_FOOTPRINTS };
    }

    getZuJiLevel(): number {
        return this.getZuJiData().level;
    }

    getZhenFaLevelUpHint(): boolean {
        return this.canRaise(RING_TYPE, this.getZHenFaLevel());
    }

    getZuJiLevelUpHint(): boolean {
        return (
            Logic.checkOpenLevel(UIType.ZhenFaPop, ZhenFaPopRadio.zuJi) &&
            this.canRaise(FOOTPRINT_TYPE, this.getZuJiLevel())
        );
    }

    private canRaise(type: number, level: number): boolean {
        const rows = cm.zhenfa[type];
        const row = rows?.[level];
        // Before the first record the level reads as 0, which may well have a row, so the record
        // itself is checked too. At the last level there is no row for level + 1 and thus no hint.
        if (!this.zhenFaData || !row || !rows[level + 1]) return false;
        return isCostHeld(row.costitem) && Logic.checkCondition(row.condition);
    }
}
