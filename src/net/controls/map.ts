import { CallBack3 } from '#core/CallBack3';
import type { Entity } from '#core/contracts/types';
import { DateUtil } from '#core/DateUtil';
import { gd } from '#core/gd';
import { Html } from '#core/Html';
import { emIns, late, ncm, uim } from '#core/late';
import { Notif } from '#core/Notif';
import { UIType } from '#core/registries/UIType';
import type { In } from '../messages/catalogue';
import { TitleModel } from '../messages/groups/TitleModel';
import type { Long } from '../messages/Long';
import type { Takers } from './Takers';

/** What stands and moves on the map, and the instance that the map belongs to. */
export const ARPGEntityControl: Takers = {
    67101: ({ mapId }) => {
        late.GameSceneManager.Instance.changeMap(mapId);
        emIns.changeControlPlayer(gd.player.uid);
    },
    67102: data => map()?.updateView(data),
    67103: data => map()?.moveTo(data),
    67104: data => map()?.changePosition(data),
    67105: data => map()?.relive(data),
    67106: data => map()?.updateDiaoXiangNpc(data),
    67107: data => map()?.createNpc(data),
    67108: data => map()?.updateMonsterPickState(data),
    67109: data => map()?.addScenceBuff(data),
    67110: drops => {
        for (const drop of drops) gd.map.attractLid[drop.toString()] = true;
    },
    67111: data => map()?.updateFashion(data),
    67112: data => map()?.updateEquip(data),
    67113: data => map()?.updatePlayerSex(data),
    67114: data => map()?.updateAttr(data),
    67115: data => map()?.updateJingjieLevel(data),
    67116: data => map()?.updateGuanZhiLevel(data),
    67117: data => map()?.updateWeiWangLevel(data),
    67118: data => map()?.updateTequanEffect(data),
    67119: data => map()?.updateZhenYing(data),
    67120: data => map()?.updateUnion(data),
    67121: data => map()?.updateAsuram(data),
    67122: data => map()?.updatePlayerInvisibale(data),
    67123: data => map()?.updateforeverBuffer(data),
    67124: data => map()?.updateMinionEffect(data),
    67125: data => map()?.showPiaozi(data),
    67126: mode => {
        gd.arpgInst.fightModel = mode;
        map()?.updateFightMode();
        gd.arpgInst.sendNotif(Notif.fightModeChanged);
    },
    67127: data => gd.arpgInst.reliveHandle(data),
    67128: ({ lid, targetId, totalTime }) => {
        if (!lid.equals(gd.player.uid)) return;
        gd.arpgInst.miningTargetUid = targetId;
        const seconds = totalTime / 1000;
        const callback = new CallBack3(() => {
            gd.arpgInst.miningTargetUid = null;
        });
        gd.arpgInst.sendNotif(Notif.progressStarted, {
            totalTime: seconds,
            limitTime: seconds,
            typeStr: '采集中',
            callback,
        });
    },
    67129: endTime => {
        gd.player.timeStamp = endTime;
        map()?.showTrainRoomTime(endTime);
    },
    67130: ({ id, level }) => {
        gd.arpgInst.mapskillid = id;
        gd.arpgInst.mapskillLevel = level;
    },
    67131: data => gd.union.updateMapUnionYaBiaoInfo(data),
    67132: data => gd.arpgInst.updateMonsterPanelInfo(data),
    71001: instance => {
        const { cfgId, createTime } = gd.arpgInst;
        if (cfgId !== instance.cfgId || createTime !== instance.createTime) {
            // what a game has told is not true of the next one
            Object.assign(gd.arpgInst, { jianjiMonsterInfo: null, shenYuanTime: null });
            gd.jixiantiaozhanData.fightDamage = null;
        }
        Object.assign(gd.arpgInst, instance);
    },
    71043: counts => gd.boss.setDuplicateCount(counts.filter(count => count !== null)),
    71045: data => gd.boss.updateDuplicateCount(data),
    71050: instance => {
        gd.boss.gmTreasureFuli = instance;
        gd.boss.sendNotif(Notif.skyCoffinWelfareChanged);
    },
    71051: morale => {
        Object.assign(gd.arpgInst, morale);
        gd.arpgInst.sendNotif(Notif.inspirationChanged);
    },
    71053: data => gd.arpgInst.updateMiGongBossState(data),
    71056: data => {
        gd.arpgInst.jianjiMonsterInfo = data;
        gd.arpgInst.sendNotif(Notif.waveChanged, data);
    },
    71057: data => {
        gd.arpgInst.jiqingpaodianData = data;
        gd.arpgInst.sendNotif(Notif.wineTablesChanged, data);
    },
    71059: ({ bookItemid, bookDugIndexs, bookReward }) => {
        const rewards = bookReward.filter(reward => reward !== null);
        Object.assign(gd.cangbaotu, { bookItemid, bookDugIndexs, bookReward: rewards });
        gd.cangbaotu.sendNotif(Notif.treasureBookChanged);
    },
    71060: state => gd.cangbaotu.getCbtBossState(state),
    71064: data => {
        gd.boss.fireMonkeyInfo = data;
        gd.boss.sendNotif(Notif.fireMonkeyChanged);
    },
    71071: data => {
        gd.arpgInst.shenYuanRank = data;
        gd.arpgInst.sendNotif(Notif.abyssRankChanged);
    },
    71076: data => {
        gd.arpgInst.shenYuanTime = data;
    },
    71082: data => gd.arpgInst.sendNotif(Notif.abyssRunsArrived, data),
};

/** Casts, hits and buffs. */
export const ARPGFightControl: Takers = {
    69002: cast => {
        const here = map();
        if (!here) return;
        dismountFor(cast);
        here.skill(cast);
    },
    69003: data => map()?.ymcz(data),
    69004: data => map()?.updateHpMp(data),
    69005: data => map()?.setskilDc(data),
    69006: data => map()?.die(data),
    69007: data => map()?.kangJu(data),
    69009: data => map()?.updateInner(data),
    69013: data => map()?.pingyi(data),
    69015: skill => {
        if (map()) gd.skill.arpgNextSkill = skill;
    },
    69016: data => map()?.updateShield(data),
    70001: data => map()?.removeBuff(data),
    70002: data => map()?.addBuff(data),
    70003: data => map()?.addBuff(data),
    70004: buffs => {
        if (!buffs.length) {
            gd.player.spBuff = {};
            gd.arpgInst.sendNotif(Notif.buffListChanged);
        }
        for (const buff of buffs) if (buff) gd.arpgInst.addShowBuff(buff);
    },
    70005: data => gd.arpgInst.addShowBuff(data),
    70006: data => gd.arpgInst.removeShowBuff(data),
    70007: data => map()?.addOnceBuff(data),
    70008: data => gd.arpgInst.updateSpecialBuff(data),
    70009: data => gd.arpgInst.updateReviveBuffCd(data),
};

/** The battlefield of two sides. */
export const BiQiControl: Takers = {
    79001: () => {},
    79002: data => gd.arpgInst.sendNotif(Notif.borderMarksArrived, data),
    79003: data => {
        gd.arpgInst.enemyArr = data;
        gd.arpgInst.sendNotif(Notif.borderEnemiesChanged, data);
    },
    79004: data => {
        gd.arpgInst.biqiRankData = data;
        gd.arpgInst.biqiScore = data.find(place => place?.self === 1)?.score ?? gd.arpgInst.biqiScore;
        gd.arpgInst.sendNotif(Notif.borderRankChanged, data);
    },
    79005: data => gd.arpgInst.sendNotif(Notif.borderEffectCount, data),
    79006: data => gd.arpgInst.sendNotif(Notif.borderRewardsArrived, data),
    79007: data => {
        gd.arpgInst.biqiRank = data.rank;
        gd.arpgInst.biqiScore = data.score;
        gd.arpgInst.sendNotif(Notif.borderOwnRankChanged, data);
    },
    79009: ({ groupOne, groupTwo }) => {
        takeSides(groupOne, 1);
        takeSides(groupTwo, 2);
        for (const player of Object.values(emIns.getAllPlayer()) as Fighter[]) {
            const isFriend = player.fighterObject.league === gd.arpgInst.biqiMyGroup;
            player.updateNameColor?.(isFriend ? GREY : Html.New165);
        }
    },
    79010: endTime => ncm.showBiqiTime(endTime.toNumber()),
    79011: data => {
        gd.arpgInst.biqiMyGroup = data;
    },
    79012: () => uim.showOrHide(UIType.BiqiOverDialog),
    79013: kills => {
        gd.arpgInst.biqiKill = kills;
        gd.arpgInst.sendNotif(Notif.borderKillCountChanged);
    },
    79014: data => {
        gd.arpgInst.biqiBossTime = data.bossref;
        gd.arpgInst.biqiBossEnd = DateUtil.serverNow() / 1000 + data.bossref;
        gd.arpgInst.biqiBuffTime = data.buffref.toNumber();
        gd.arpgInst.sendNotif(Notif.borderRefreshTimes, data);
    },
    79015: data => gd.arpgInst.setNowSkillCount(data),
};

/** The creature that the player summons. */
export const SlaveControl: Takers = {
    86002: data => {
        gd.arpgInst.SlaveState = data;
        gd.arpgInst.sendNotif(Notif.summonStateChanged);
    },
    86003: data => {
        gd.arpgInst.Slaveinfo = data;
        gd.arpgInst.sendNotif(Notif.summonInfoChanged);
    },
    86004: data => gd.arpgInst.sendNotif(Notif.summonReturnTime, data),
    86005: data => gd.skill.setCallPet(data),
};

/** How often items and skills may still be used. */
export const CountControl: Takers = {
    21004: data => gd.bag.setItemUseNum(data),
    21005: data => gd.arpgInst.setNowSkillCount(data),
};

/** The rules of the map that is open; none between two maps. */
const map = () => late.GameSceneManager.Instance.curInstance;

/** The one skill that can be cast while riding. */
const RIDING_SKILL = 14031;
const GREY = 0xd9d9d9;

/** Who casts gets off the mount, and its looks with him. */
function dismountFor({ skillId, attackerId }: In<69002>): void {
    const { player, zuoqi } = gd;
    if (!player.zuoqiState || skillId === RIDING_SKILL || !attackerId.equals(player.uid)) return;
    player.zuoqiState2 = true;
    if (zuoqi.zuoqiInfo?.titleId) TitleModel.ins().send8(zuoqi.zuoqiInfo.titleId);
}

type Fighter = Entity & { fighterObject: { league?: number }; updateNameColor?(colour: number): void };

function takeSides(ids: readonly Long[], side: number): void {
    for (const id of ids) {
        const player = emIns.getEntity(id.toString()) as Fighter | undefined;
        if (player) player.fighterObject.league = side;
        if (id.equals(gd.player.uid)) gd.arpgInst.biqiMyGroup = side;
    }
}
