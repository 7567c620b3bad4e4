import { cm } from '#core/cm';
import { gd } from '#core/gd';
import { EquipGridData } from '#core/grids/EquipGridData';
import { emIns, late } from '#core/late';
import { Notif } from '#core/Notif';
import type { Takers } from './Takers';

/** Everything the player wears. */
export const EquipControl: Takers = {
    13001: ({ equipList, fightPower }) => {
        gd.player.equipBasePower = fightPower;
        gd.player.setEquipInfo(equipList);
    },
    13005: ({ equipChange, fightPower }) => {
        gd.player.equipBasePower = fightPower;
        gd.player.changeEquip(equipChange);
    },
    13015: ({ itemId }) => {
        const piece = Object.assign(new EquipGridData(), { itemId, config: cm.item[itemId] });
        if (piece.config) late.TipsManager.showTips(EQUIPMENT_TIP, piece, 3);
    },
    13019: data => gd.player.setMhActState(data),
    13023: data => gd.player.changeGodXuanEquip(data),
    13024: data => gd.player.setGodXuanEquipInfo(data),
    13026: data => {
        if (data.type === 0) gd.player.updateQStarNum(data);
        else gd.bag.updateQStarNum(data);
    },
    13030: data => gd.player.updateMxsHpMp(data),
    13032: data => {
        if (data.index) gd.player.updateEquipJingLianLv(data);
        else gd.bag.updateEquipJingLianLv(data);
    },
    13037: data => gd.player.changeShenQiEquip(data),
    13038: data => gd.player.setShenQiEquip(data),
    13043: data => gd.player.updateFuHunInfo(data),
    13046: data => gd.player.updateIdentifyInfo(data),
    13048: () => gd.player.sendNotif(Notif.equipDone13048),
    13050: data => gd.player.updateStrength(data),
    13051: data => gd.player.initStrengthInfo(data),
    13056: data => gd.player.updateQiHunInfo(data),
    13059: data => gd.bailiandata.setData(data),
    13060: data => gd.bailiandata.qianghuaScuess(data),
    13062: data => gd.kingEquipData.setData(data),
    13073: data => gd.player.updateShenShiFuHunInfo(data),
    13076: data => gd.player.updateTeJieCuiLian(data),
    13081: data => gd.player.updateHunDunFuHunInfo(data),
    13083: data => gd.player.resoverFulingData(data),
};

/** Worn equipment, as the instances of the treasure robbers send it. */
export const DuoBaoControl: Takers = {
    50017: data => gd.player.changeEquip(data),
    50019: data => gd.player.setEquipInfo(data),
};

/** Insured equipment. */
export const InsureControl: Takers = {
    116002: data => gd.insure.updateInsureEquip(data, 1),
    116004: data => gd.insure.updateInsureEquip(data, 2),
};

/** Equipment of the zodiac. */
export const ShenXiaoControl: Takers = {
    47008: data => gd.player.getZZEquip(data),
    47009: data => gd.player.changeZZEquip(data),
};

/** Equipment of the god slayers. */
export const ShiShenControl: Takers = {
    187001: data => gd.player.changeShiShenEquip(data),
    187002: data => gd.player.setShiShenEquip(data),
};

/** Equipment of the immortals. */
export const ZhuxianControl: Takers = {
    111001: data => gd.player.setZhuxianEquipInfo(data),
    111002: data => gd.player.changeZhuxianEquip(data),
};

/** Divine weapons. */
export const ShenBingControl: Takers = {
    89011: data => {
        gd.shenbing.SetXinTequan(data);
        emIns.firstPlayer?.initShenli();
    },
};

/** Refined spirit roots. */
export const LingGenXiLianControl: Takers = {
    223003: data => gd.player.updateLinggen(data),
    223005: data => gd.player.updateAllLingegen(data),
};

/** The kind of tip that shows a piece of equipment. */
const EQUIPMENT_TIP = 4;
