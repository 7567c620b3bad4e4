import type {
    BagItem,
    In,
    LingGenLineBean,
    LingGenXiLianBean,
    Long,
    OtherPlayer,
    ViewedEquip,
} from '#core/contracts/messages';
import type { Dict } from '#core/Dict';
import { gd } from '#core/gd';
import type { EquipGridData } from '#core/grids/EquipGridData';
import { Notif } from '#core/Notif';
import { range, WornEquipment } from './WornEquipment';

/** Where a changed piece lies, as the server says it. */
const WORN = 0;
const IN_BAG = 1;

/** What was done to equipment: stars, gems, strengthening, tempering, rerolls; and what another player wears. */
export abstract class RefinedEquipment extends WornEquipment {
    strengthInfo: Dict<{ index: number; level: number; blessing: number }> = {};
    /** The rerolled lines of spirit roots by position: those that are kept, and those on offer. */
    oldLingGenXiLianBean: Dict<LingGenLineBean[]> = {};
    newLingGenXiLianBean: Dict<LingGenLineBean[]> = {};
    teJieInfo: In<13076> = [];
    fuHunInfo: In<13043> | null = null;
    hundunFuHunInfo: In<13081> | null = null;
    otherPlayerEquip: Dict<ViewedEquip> = {};
    otherOldLingGenXiLianBean: Dict<LingGenLineBean[]> = {};
    othernewLingGenXiLianBean: Dict<LingGenLineBean[]> = {};

    updateQStarNum(record: In<13026>): void {
        const piece = this.equipInfo[record.index];
        if (piece) piece.itemStarBean = record.itemStarBean;
        this.sendNotif(Notif.starLevelChanged, record);
    }

    updateEquipJingLianLv(record: In<13032>): void {
        const piece = this.equipInfo[record.index];
        if (piece) piece.jingLianLevel = record.level;
        this.sendNotif(Notif.refineLevelChanged, record);
    }

    updateFuHunInfo(record: In<13043>): void {
        this.change(record, { gemId: record.gemId });
        this.fuHunInfo = record;
        gd.angler.checkEquipFuhun(true);
        this.sendNotif(Notif.soulGemChanged);
    }

    updateShenShiFuHunInfo(record: In<13073>): void {
        this.changeAnywhere(record.lid, { tiTanGemId: record.tiTanGemId });
        gd.angler.checkEquipShenShiFuhun(true);
        this.sendNotif(Notif.divineStoneChanged);
    }

    updateIdentifyInfo(record: In<13046>): void {
        this.change(record, { identifyBean: record.identifyBean });
        this.sendNotif(Notif.equipIdentified);
    }

    updateHunDunFuHunInfo(record: In<13081>): void {
        this.changeAnywhere(record.uniqueId, { hunDunGemId: record.hunDunGemId });
        this.hundunFuHunInfo = record;
        gd.angler.checkEquipHunDunXiangQian(true);
        this.sendNotif(Notif.chaosGemChanged);
    }

    resoverFulingData({ equipId, chaoticPowerLevel }: In<13083>): void {
        this.changeAnywhere(equipId, { chaoticPowerLevel });
        this.sendNotif(Notif.chaoticPowerChanged);
    }

    updateStrength({ index, level, blessing, success }: In<13050>): void {
        if (this.strengthInfo[index]) this.strengthInfo[index] = { index, level, blessing };
        this.sendNotif(Notif.strengthenResult, success);
    }

    initStrengthInfo(record: In<13051>): void {
        const of = (index: number) => record.find(entry => entry?.index === index) ?? { index, level: 0, blessing: 0 };
        this.strengthInfo = Object.fromEntries(range(1, 10).map(index => [index, of(index)]));
    }

    updateTeJieCuiLian(record: In<13076>): void {
        this.teJieInfo = record;
        this.sendNotif(Notif.ringTemperingChanged, record);
    }

    updateLinggen({ index, oldLingGenXiLianBean, newLingGenXiLianBean }: LingGenXiLianBean): void {
        this.oldLingGenXiLianBean[index] = byType(oldLingGenXiLianBean);
        this.newLingGenXiLianBean[index] = byType(newLingGenXiLianBean);
        this.sendNotif(Notif.spiritRootRerolled);
        gd.angler.sendNotif(Notif.redDotsChanged);
    }

    updateAllLingegen(record: In<223005>): void {
        for (const entry of record) if (entry) this.updateLinggen(entry);
    }

    setOtherPlayerEquip(list: OtherPlayer['equipItemBeanList']): void {
        this.otherPlayerEquip = {};
        for (const piece of list) if (piece) this.otherPlayerEquip[piece.subtype] = piece;
    }

    setOtherPlayerLingGen(list: OtherPlayer['lingGenInfoBean']): void {
        this.otherOldLingGenXiLianBean = {};
        this.othernewLingGenXiLianBean = {};
        for (const entry of list) {
            if (!entry) continue;
            this.otherOldLingGenXiLianBean[entry.index] = byType(entry.oldLingGenXiLianBean);
            this.othernewLingGenXiLianBean[entry.index] = byType(entry.newLingGenXiLianBean);
        }
    }

    private changeAnywhere(lid: Long, values: object): void {
        this.change({ type: WORN, lid }, values);
        this.change({ type: IN_BAG, lid }, values);
    }

    private change({ type, lid }: { type: number; lid: Long }, values: object): void {
        const pieces: readonly (EquipGridData | BagItem)[] = type === WORN ? this.wornPieces() : gd.bag.equipList;
        const piece = pieces.find(one => one.lid?.equals(lid));
        if (piece) Object.assign(piece, values);
    }
}

const byType = (list: readonly (LingGenLineBean | null)[] | null): LingGenLineBean[] =>
    (list ?? []).flatMap(line => line ?? []).sort((a, b) => a.type - b.type);
