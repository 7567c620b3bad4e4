import { cm } from '#core/cm';
import { gd } from '#core/gd';
import { Notif } from '#core/Notif';
import type { In } from '../messages/catalogue';
import type { SpecialCountBean } from '../messages/groups/HuntModel';
import type { Takers } from './Takers';

/** Treasure hunts and compounding. */
export const XunBaoControl: Takers = {
    11003: data => {
        gd.xunbao.showHuntResult(data);
        gd.angler.checkXunBaoCan1(false);
    },
    11005: data => {
        if (data.warehouseType === 1) gd.xunbao.setWareHouseInfo(data);
        else if (data.warehouseType === 3) gd.xunbao.updateLixianWarehouseInfo(data);
    },
    11007: data => gd.xunbao.setRecordsInfo(data),
    11010: data => gd.xunbao.setSZBoxInfo(data),
    11012: data => gd.xunbao.showActivityHuntResult(data),
    11014: data => gd.xunbao.setActivityRecordsInfo(data),
    11016: data => gd.xunbao.setEquipRecord(data),
    11025: data => {
        if (!isQuietHunt(data)) gd.xunbao.updateXunbao8888Info(data);
    },
    11026: data => {
        if (!isQuietHunt(data)) gd.xunbao.setXunbao8888Info(data);
    },
    11027: data => gd.xunbao.updateXunbao8888Log(data),
    11031: data => gd.xunbao.udpateShenjiaXunbaoQuanfu(data),
    11032: huntCounts,
    11034: data => {
        if (!isQuietHunt(data)) gd.xunbao.setXunbaoMap(data);
    },
    31002: data => gd.xunbao.runeCompound(data.configId),
    31004: data => {
        gd.bag.sendNotif(Notif.compoundResult, data);
        gd.angler.checkCompoundAngler();
    },
    31011: data => gd.bag.sendNotif(Notif.compoundTextsArrived, data),
    31015: data => gd.bag.updateBlessInfo(data),
    31016: data => {
        gd.bag.blessStrArr = data;
        gd.bag.sendNotif(Notif.blessingTextsChanged, data);
    },
    31021: data => {
        gd.xunbao.extraProbabilityArr = data;
        gd.bag.sendNotif(Notif.compoundRatesChanged, data);
    },
    31023: data => gd.xunbao.setLingbaoResult(data),
    31025: data => gd.xunbao.updateCompound2ExtraProbabilityInfo(data),
};

/** Show types of activities by how their hunts are counted. */
const QUIET = 103701;
const COUNTED_APART = [QUIET, 102, 103702];
const COUNTED_APART_TYPES = [19992, 19994];
const DRAWS = 103704;
const DRAGON_BEADS = [13, 17];

/** Its window shows the hunt without the common panel. */
const isQuietHunt = ({ activityId }: { activityId: number }): boolean => cm.activitys[activityId]?.showType === QUIET;

/** How often the player hunted, to whoever counts that activity's hunts. */
function huntCounts(data: In<11032>): void {
    const row = cm.activitys[data.activityId];
    if (!row) return;
    if (COUNTED_APART.includes(row.showType) || COUNTED_APART_TYPES.includes(row.activityType)) {
        gd.xunbao.updateTeJieXunBaoCount(data);
    } else if (row.showType === DRAWS) gd.xunbao.updateChoujiangNew(data);
    else if (DRAGON_BEADS.includes(row.showType)) gd.xunbao.updateLongZhuData(data);
    else gd.xunbao.udpateShenjiaXunbaoPerson(ownCounts(data), 1);
}

/** "kind#treasure" counts for that treasure; an entry without a treasure is the player's own count. */
function ownCounts({ specialPersonList }: In<11032>): { specialList: SpecialCountBean[]; personCount: number } {
    let personCount = 0;
    const specialList = specialPersonList.flatMap(entry => {
        if (!entry) return [];
        const [whole = 0, second = 0] = entry.treasure.split('#').map(Number);
        if (!second) personCount = entry.count;
        return [{ treasureId: second || whole, count: entry.count }];
    });
    return { specialList, personCount };
}
