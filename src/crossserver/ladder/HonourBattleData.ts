import { CallBack3 } from '#core/CallBack3';
import { cm } from '#core/cm';
import type { HonourBattleContract } from '#core/contracts/HonourBattleContract';
import type { In } from '#core/contracts/messages';
import type { TaskInfo } from '#core/contracts/types';
import { DataBase } from '#core/DataBase';
import type { Dict } from '#core/Dict';
import { gd } from '#core/gd';
import { emIns, uim } from '#core/late';
import { Notif } from '#core/Notif';
import { UIType } from '#core/registries/UIType';
import type { Row } from '#core/tables/Row';
import { writeSetting } from '#core/writeSetting';
import { blankAnswer } from '#net/messages/catalogue';
import { GamepvpModel } from '#net/messages/groups/GamepvpModel';
import type { Npc } from '#world/entities/Npc';
import type { Player } from '#world/entities/Player';
import { type Achievement, achievementOf, isTaskReady, tasksOf } from './achievement';

/** What is matched: the ladder, the field of honour, five against five. */
export const DaKuafuType = { wzzb: 1, ryzc: 5, kf5v5: 15 } as const;
const LADDER_MAP = 121411;
const STRONGHOLD_MAP = 160065;
const MATCHING = 1;
/** The last rank of the ladder that the player was told about; its switch: a new one is to be announced. */
const TOLD_DAN = 3019;

type Contribution = NonNullable<In<126007>[number]>;
type Fighter = NonNullable<In<126021>['duplicateInfoBean'][number]>;
type FivePlayer = NonNullable<In<144006>['playerInfoBeans'][number]>;
type SkillChoice = NonNullable<In<126038>['panelInfo'][number]>;

const isThere = <T>(entry: T | null): entry is T => entry !== null;

/** Battles for which a server looks for opponents: the ladder, and five against five for strongholds. */
export class HonourBattleData extends DataBase implements HonourBattleContract {
    /** Match type -> what the server last said of it. */
    panelInfoDic: Dict<In<126005>> = {};
    kf5v5MatchState = 0;
    wzzbCountInfo: In<126018> = blankAnswer(126018);
    RankArr: Contribution[] = [];
    rolearr: Dict<Contribution> = {};
    myCamp = 0;
    myScore = 0;
    myRank = 0;
    /** 1: the final ranking is there. */
    isover = 0;
    /** 1: the battle is open. */
    isopen = 0;
    scoreInfo: In<126008> | null = null;
    buffarr: Dict<NonNullable<In<126020>[number]>> = {};
    otherPlayerInfo: In<126022> = [];
    wzzbFightInfo: In<126021> | null = null;
    wzzbrolearr: Dict<Fighter> = {};
    wzzbResultInfo: In<126016> | null = null;
    wzzbwinbol = false;
    wzzbRankInfo: In<126025> | null = null;
    wzzbHitroys: In<126042> = [];
    allTeamInfo: In<126027> | null = null;
    teamInfo: In<126032> | null = null;
    strongholdarr: Dict<In<144002>> = {};
    qzjdtotalscore: In<144003> | null = null;
    qzjdMyscore = 0;
    qzjdMyRank = 0;
    qzjdpanelinfo: In<144008> | null = null;
    kf5v5PanelData: In<144006> | null = null;
    kf5v5ResultData: In<144006> | null = null;
    kf5v5RoleDic: Dict<FivePlayer> = {};
    qzjdmayinfo: FivePlayer | null = null;
    kf5v5MyTeam = 0;
    nowqzjdkillnum = 0;
    qzjdgetkillnum = 0;
    allRoleInMap: In<144015> = [];
    myBuffPanelInfo: SkillChoice | null = null;
    allBuffPanelInfo: Dict<SkillChoice> = {};
    achievement5v5: Achievement = achievementOf(null);

    override sendLoginReq(): void {
        GamepvpModel.ins().send17();
        GamepvpModel.ins().send44();
    }

    get isWzzbMap(): boolean {
        return gd.map.curMapId === LADDER_MAP;
    }

    get is5v5(): boolean {
        return gd.map.curMapId === STRONGHOLD_MAP;
    }

    updateMatchState({ matchType, matchState }: In<126002>): void {
        if (matchType === DaKuafuType.wzzb) {
            const panel = this.panelInfoDic[matchType];
            if (panel) panel.matchState = 0;
            this.wzzbCountInfo.matchState = matchState;
            if (matchState === MATCHING) uim.show(UIType.XiuLuoPiPeiPop);
            this.sendNotif(Notif.ladderMatchState);
            return;
        }
        if (matchType === DaKuafuType.ryzc) {
            this.wzzbCountInfo.matchState = 0;
            const panel = this.panelInfoDic[matchType];
            if (panel) panel.matchState = matchState;
        } else if (matchType === DaKuafuType.kf5v5) this.kf5v5MatchState = matchState;
        else return;
        this.sendNotif(Notif.battleMatchState);
    }

    updatePanelInfo(record: In<126005>): void {
        this.panelInfoDic[record.matchType] = record;
        if (record.matchType === DaKuafuType.kf5v5) this.kf5v5MatchState = record.matchState;
        this.sendNotif(Notif.battleMatchState);
    }

    updateRankInfo(list: In<126007>): void {
        this.RankArr = byContribution(list);
        this.rolearr = {};
        if (ownId()) for (const entry of this.RankArr) this.rolearr[entry.roleId.toString()] = entry;
        this.findOwnPlace();
        this.sendNotif(Notif.contributionRankChanged);
    }

    updateScoreInfo(record: In<126008>): void {
        this.scoreInfo = record;
        this.sendNotif(Notif.sideScoresChanged);
    }

    resultRank({ rankList, selfScore, enemyScore }: In<126009>): void {
        this.RankArr = byContribution(rankList);
        this.findOwnPlace();
        this.isover = 1;
        this.scoreInfo = { selfScore, enemyScore };
        this.sendNotif(Notif.finalContributionRank);
    }

    private findOwnPlace(): void {
        const id = ownId();
        const at = this.RankArr.findIndex(({ roleId }) => roleId.toString() === id);
        const own = this.RankArr[at];
        if (!own) return;
        this.myCamp = own.camp;
        this.myScore = own.contribution;
        this.myRank = at + 1;
    }

    updateWzzbResultInfo(record: In<126016>): void {
        this.wzzbResultInfo = record;
        const id = ownId();
        const own = record.rankList.find(entry => entry?.roleId.toString() === id);
        if (id) this.wzzbwinbol = own?.camp === record.winCamp;
        this.sendNotif(Notif.ladderResultArrived);
        uim.show(UIType.XiuLuoResultPop);
        this.otherPlayerInfo = [];
    }

    updateWzzbCountInfo(record: In<126018>): void {
        this.wzzbCountInfo = record;
        this.keepDan(record.playerBean?.dan);
        this.sendNotif(Notif.ladderRecordChanged);
    }

    /** The server remembers which rank the player has seen; the ladder's page announces a higher one. */
    private keepDan(dan: number | undefined): void {
        const setting = gd.player.settingDic[TOLD_DAN];
        if (!setting || dan === undefined) return;
        const told = setting.value || 1;
        if (told > dan) writeSetting(TOLD_DAN, { state: false, state1: false, value: 1, value2: 0 });
        else if (told < dan) writeSetting(TOLD_DAN, { state: true, state1: false, value: dan, value2: 0 });
    }

    updateBuffInfo(list: In<126020>): void {
        this.buffarr = ownId() ? Object.fromEntries(list.filter(isThere).map(buff => [buff.rid.toString(), buff])) : {};
        this.sendNotif(Notif.battleBuffsChanged);
    }

    updateWzzbFightInfo(record: In<126021>): void {
        this.wzzbFightInfo = record;
        this.wzzbrolearr = {};
        for (const fighter of record.duplicateInfoBean.filter(isThere)) {
            const id = fighter.rid.toString();
            if (ownId()) this.wzzbrolearr[id] = fighter;
            const player = emIns.getEntity(id) as Partial<Player> | null | undefined;
            player?.setFlag?.(fighter.rid.equals(record.qiZhiRid));
        }
        this.sendNotif(Notif.ladderBattleState);
    }

    updateOtherPlayerInfo(list: In<126022>): void {
        this.otherPlayerInfo = list;
        const id = ownId();
        const own = id ? list.find(entry => entry?.playerId.toString() === id) : undefined;
        if (own) this.myCamp = own.camp;
        uim.show(UIType.XiuLuoPiPeiPop);
        this.sendNotif(Notif.ladderOpponentsFound);
    }

    updateWzzbRankInfo(record: In<126025>): void {
        this.wzzbRankInfo = record;
        this.sendNotif(Notif.ladderRankArrived, 0);
    }

    updateWzzbHistroy(list: In<126042>): void {
        this.wzzbHitroys = list;
        this.sendNotif(Notif.ladderHistoryArrived);
    }

    updateAllTeamInfo(record: In<126027>): void {
        this.allTeamInfo = record;
        this.sendNotif(Notif.allTeamsArrived, record.PvpTeamBean);
    }

    updateTeamInfo(record: In<126032>): void {
        this.teamInfo = record;
        this.sendNotif(Notif.ownTeamArrived);
    }

    updateExitTeam(): void {
        this.teamInfo = null;
        this.sendNotif(Notif.ownTeamLeft);
    }

    updateAllBuffPanelInfo({ panelInfo }: In<126038>): void {
        const id = ownId();
        if (!id) return;
        const choices = panelInfo.filter(isThere);
        this.myBuffPanelInfo = choices.find(({ rId }) => rId.toString() === id) ?? null;
        for (const choice of choices) if (choice.roleName) this.allBuffPanelInfo[choice.rId.toString()] = choice;
        const hasChosen = Boolean(this.myBuffPanelInfo?.select);
        if (!hasChosen && !uim.getUI(UIType.ChooseNewSkillPop)) uim.show(UIType.ChooseNewSkillPop);
        this.sendNotif(Notif.battleSkillChoices);
    }

    /** The skill lies among the granted ones; the main screen only shows its button. */
    setrandombuff(_row: number): void {}

    updateAllStrongHoldInfo(list: In<144001>): void {
        for (const stronghold of list.filter(isThere)) this.keepStronghold(stronghold);
        this.sendNotif(Notif.strongholdsArrived);
    }

    updateStrongHoldInfo(record: In<144002>): void {
        this.keepStronghold(record);
        this.sendNotif(Notif.strongholdChanged);
    }

    private keepStronghold(stronghold: In<144002>): void {
        this.strongholdarr[stronghold.lid] = stronghold;
        const npcId = cm.kuafuduodian[stronghold.lid]?.npcId;
        if (!npcId) return;
        for (const npc of Object.values(emIns.getAllNpc()) as Npc[])
            if (npc.npcObject.config.id === npcId) npc.set5v5Data(stronghold);
    }

    updateStrongHoldToTalScore(record: In<144003>): void {
        this.qzjdtotalscore = record;
        this.sendNotif(Notif.strongholdTotalScore);
    }

    updateStrongHoldMyScore(value: number): void {
        this.qzjdMyscore = value;
        this.sendNotif(Notif.strongholdOwnScore);
    }

    updateQzjdRankInfo(record: In<144006>): void {
        const players = record.playerInfoBeans.filter(isThere);
        this.kf5v5RoleDic = Object.fromEntries(players.map(player => [player.rid.toString(), player]));
        const own = this.kf5v5RoleDic[gd.player.uid.toString()];
        if (own) {
            this.qzjdmayinfo = own;
            this.nowqzjdkillnum = own.killCount;
            this.kf5v5MyTeam = own.team;
        }
        this.kf5v5PanelData = record;
        if (record.end) this.kf5v5ResultData = record;
        this.sendNotif(Notif.strongholdPlayersArrived, record.end);
        if (record.end) uim.show(UIType.Kf5v5ResultPop);
    }

    updateQzjdPanelInfo(record: In<144008>): void {
        this.qzjdpanelinfo = record;
        this.kf5v5MatchState = record.state;
        this.sendNotif(Notif.strongholdPanelArrived);
    }

    updateQzjdPersonalInfo({ score, rank }: In<144009>): void {
        this.qzjdMyscore = score;
        this.qzjdMyRank = rank;
        this.sendNotif(Notif.strongholdOwnRank);
    }

    /** The bar over the own figure; a stronghold of nobody's is seized, any other one put down. */
    startAddProcess({ belong, process, targetProcess }: In<144010>): void {
        this.closeAddProcess();
        gd.arpgInst.sendNotif(Notif.progressStarted, {
            totalTime: targetProcess / 1000,
            limitTime: (targetProcess - process) / 1000,
            typeStr: belong === 0 ? '占领中' : '镇压中',
            callback: new CallBack3(() => {}),
        });
    }

    closeAddProcess(): void {
        gd.arpgInst.sendNotif(Notif.progressStopped);
    }

    updateAllPlayerInMap(list: In<144015>): void {
        this.allRoleInMap = list;
        this.sendNotif(Notif.playersOnMapArrived);
    }

    updateQzjdGetReward(value: number): void {
        this.qzjdgetkillnum = value;
        this.sendNotif(Notif.strongholdKillReward);
    }

    updateQzjdKillNum(value: number): void {
        this.nowqzjdkillnum = value;
        this.sendNotif(Notif.strongholdKillCount);
    }

    updateAchievement5v5(record: In<126045>): void {
        this.achievement5v5 = achievementOf(record);
        this.sendNotif(Notif.achievement5v5Changed);
    }

    getAchievement5v5TaskList(): { cfg: Row<'chengjiu5v5'>; info: TaskInfo }[] {
        return tasksOf(Object.values(cm.chengjiu5v5));
    }

    getAchievement5v5PanelRedHint(): boolean {
        return this.achievement5v5.rewardRedHint || this.getAchievement5v5TaskList().some(isTaskReady);
    }

    getAchievement5v5PanelRedHint_2(): boolean {
        return this.getAchievement5v5PanelRedHint();
    }
}

/** The role of the own figure; none until it stands on the map. */
const ownId = (): string | undefined => emIns.firstPlayer?.uid?.toString();

const byContribution = (list: In<126007>): Contribution[] =>
    list.filter(isThere).sort((a, b) => b.contribution - a.contribution);
