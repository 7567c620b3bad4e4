import { gd } from '#core/gd';
import { uim } from '#core/late';
import { Notif } from '#core/Notif';
import { UIType } from '#core/registries/UIType';
import { UIData } from '#core/UIData';
import { log } from '#platform/log';
import { UnionbaodiModel } from '../messages/groups/UnionbaodiModel';
import { UnionModel } from '../messages/groups/UnionModel';
import type { Long } from '../messages/Long';
import { forgetGuild } from './forgetGuild';
import type { Takers } from './Takers';

/** Guilds, their siege and their bosses. */
export const UnionControl: Takers = {
    23002: data => gd.union.updateUnionListState(data),
    23003: data => gd.union.updateUnionList(data),
    23005: data => {
        gd.union.updateUnionInfo(data);
        gd.angler.checkUnionAngler();
        gd.angler.checkUnionDonateHint();
    },
    23012: data => {
        gd.union.changeUnionApplyList(data);
        gd.angler.checkUnionAngler();
    },
    23013: leaderChanged,
    23015: () => {
        leaveGuild();
        gd.zhenying.onUnionExit();
    },
    23016: data => gd.union.updateUnionAnnounce(data),
    23017: data => {
        gd.union.changeMemberPosition(data);
        gd.angler.checkUnionAngler();
    },
    23021: data => gd.union.changeUnionActiveInfo(data),
    23024: data => gd.union.changeUnionSettingInfo(data),
    23025: count => {
        gd.angler.union_active = Number(count > 0);
        gd.angler.checkUnionAngler();
    },
    23026: count => {
        gd.angler.union_apply = Number(count > 0);
        gd.angler.checkUnionAngler();
    },
    23028: data => {
        gd.union.changeUnionBossList(data);
        gd.angler.checkUnionAngler();
    },
    23030: data => {
        gd.union.changeUnionChallenget(data);
        gd.angler.checkUnionAngler();
    },
    23031: data => {
        gd.union.nextChallengetId = data;
    },
    23033: data => {
        gd.union.changeUnionChallengetRank(data);
        gd.angler.checkUnionAngler();
    },
    23034: () => gd.union.updateZeroUnionDonate(),
    23038: data => gd.union.sendNotif(Notif.guildRedPacketGrabbed, data),
    23040: data => {
        gd.union.setRedPackInfo(data);
        gd.angler.checkUnionAngler();
    },
    23043: data => {
        gd.union.setFirstRewardId(data);
        gd.angler.checkUnionAngler();
    },
    23047: data => {
        gd.union.sendNotif(Notif.guildRedPacketSent, data);
        gd.angler.checkUnionAngler();
    },
    23052: data => gd.union.GetCall(data),
    23057: data => gd.union.updateBeInvitedInfo(data),
    23060: () => leaveGuild(),
    23062: data => gd.union.setStorage(data),
    23064: data => gd.union.updateStorage(1, data),
    23066: data => gd.union.updateStorage(2, data),
    23068: data => gd.union.updateStorage(3, data),
    23070: data => gd.union.setStorageLog(data),
    23071: data => {
        gd.union.joinCd = data;
        gd.union.sendNotif(Notif.guildJoinCooldown);
    },
    23074: data => gd.union.updateUnionBossInfo(data),
    23076: data => gd.union.zhaoHuanUnionBoss(data),
    23077: data => gd.union.setUnionSkillInfo(data),
    23079: data => gd.union.updateUnionSkillInfo(data),
    23087: data => gd.union.setAssistInfo(data),
    23089: data => gd.union.updateAssistState(data),
    23091: data => gd.union.updateSingleAssistInfo(data),
    23109: data => gd.union.updateAssisterList(data),
    23110: data => gd.union.setMyAssData(data),
    23115: data => gd.union.setUnionOwnMapInfo(data),
    23122: data => gd.union.setUnionAffairApply(data),
    23124: data => gd.union.updateDatiFood(data),
    23125: data => gd.union.setUnionRelation(data),
    23127: data => gd.union.updateKuaFuUnionList(data),
    23129: data => {
        gd.union.extend = data;
        gd.union.sendNotif(Notif.guildCapacityExtended);
    },
    23131: ({ juyiLevel, juyiExp }) => {
        gd.union.unionLevel = juyiLevel;
        gd.union.unionJuYiExp = juyiExp;
        gd.union.sendNotif(Notif.guildLevelExpChanged);
    },
    23132: data => gd.union.updateUnionYaBiaoResult(data),
    23134: data => gd.union.updateUnionYaBiaoInfo(data),
    23137: data => gd.union.resoverJuanxianDt(data),
    40002: data => gd.union.setShobakRankInfo(data),
    40004: data => gd.union.setShobakMBInfo(data),
    40006: data => gd.union.getSbkCurRankInfo(data),
    40007: score => {
        gd.inst.sbkScore = score;
        gd.inst.sendNotif(Notif.siegeScoreChanged);
    },
    40009: data => gd.union.getWarlordUnion(data),
    40010: data => {
        gd.union.diaoxDieCoolTime = data;
    },
    40012: enemies => {
        gd.arpgInst.enemyArr = enemies;
    },
    40016: data => gd.union.setShobakHistoryInfo(data),
    40018: data => {
        const { unionInfo } = gd.union;
        if (data.type === 0 && unionInfo && data.roleId.equals(unionInfo.unionId)) gd.union.sbkFPInfo = data;
        gd.union.sbkFPRewardState = data.rewardState;
        gd.union.sendNotif(Notif.siegeRewardsArrived);
    },
    157002: data => {
        gd.boss.rankData = data;
        gd.union.sendNotif(Notif.guildLordRankArrived, data);
    },
    157005: data => {
        uim.offer(UIType.UnionLzResultDialog, new UIData(data, gd.map.config?.cls));
    },
    157006: data => gd.union.sendNotif(Notif.guildLordRecord157006, data),
    157008: data => gd.union.setUnionLzInfo(data),
};

/** The treasure ground of the guild. */
export const UnionBaoDiControl: Takers = {
    264004: data => {
        gd.baodi.updateInfo(data);
        gd.baodi.sendNotif(Notif.treasureGroundChanged);
    },
    264005: state => log.info(`行会宝地BOSS状态:${JSON.stringify(state)}`),
    264006: data => {
        gd.baodi.updateZhuanPanInfo(data);
        gd.baodi.sendNotif(Notif.treasureWheelChanged);
    },
    264008: data => gd.baodi.sendNotif(Notif.treasureWheelResult, data),
};

/** The guild's totems. */
export const tutengControl: Takers = {
    292003: data => gd.union.setTutengData(data),
};

/** The money tree. */
export const YaoqianshuControl: Takers = {
    254002: data => gd.yaoqianshu.updateYaoqianshuInfo(data),
    254005: () => gd.yaoqianshu.sendNotif(Notif.moneyTreeShaken),
};

/** The guild window, drawn anew because the guild is another one now; so is its treasure ground. */
function reopenGuildWindow(data?: UIData): void {
    UnionbaodiModel.ins().send3();
    const isOpen = uim.getUI(UIType.UnionPop) !== undefined;
    uim.hide(UIType.UnionPop);
    gd.union.changeUnionName();
    if (isOpen) uim.show(UIType.UnionPop, data);
    else uim.offer(UIType.UnionPop, data); // others have decided
}

/** A new leader tells the server how the guild takes in members. */
function leaderChanged(leader: Long): void {
    reopenGuildWindow();
    const { unionInfo, doReqSetInfo } = gd.union;
    if (leader.isZero() || unionInfo?.leaderName !== gd.player.roleName || !leader.equals(gd.player.uid)) return;
    UnionModel.ins().send23(1, ...doReqSetInfo);
}

function leaveGuild(): void {
    forgetGuild();
    reopenGuildWindow(new UIData(null, 0));
}
