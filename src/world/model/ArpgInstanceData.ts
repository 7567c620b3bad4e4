import { CallBack3 } from '#core/CallBack3';
import { cm } from '#core/cm';
import type { ArpgInstanceContract } from '#core/contracts/ArpgInstanceContract';
import type { In, Long, ShownBuff } from '#core/contracts/messages';
import type { ARpgBuffVO, DeathRecord, Entity, NpcObject, PlayerObject } from '#core/contracts/types';
import { DataBase } from '#core/DataBase';
import type { Dict } from '#core/Dict';
import { teleport } from '#core/gating/deliver';
import { gd } from '#core/gd';
import { Lang } from '#core/Lang';
import { Logic } from '#core/Logic';
import { emIns, late, uim } from '#core/late';
import { Notif } from '#core/Notif';
import { PlayMode } from '#core/registries/PlayMode';
import { UIData } from '#core/UIData';
import { blankAnswer } from '#net/messages/catalogue';
import { FightModel } from '#net/messages/groups/FightModel';
import { Long as LongValue } from '#net/messages/Long';
import { clock } from '#platform/clock';
import { registry } from '../ai/registry';
import { EntityState } from '../entities/fsm/EntityFSM';
import { journey } from '../map/journey';
import { above } from '../scene/above';
import { reliveHandle } from './reliveHandle';

/** Who struck longer ago has stopped. */
const RECENT = 3000;
const SKILL_COUNTS = 817;
const FIGHT_MODES: Dict<string> = {
    0: '和平',
    1: '编组',
    2: '行会',
    3: '善恶',
    4: '全体',
    6: '同盟',
    7: '同盟',
    8: '阵营',
};

/** Teleports and ways to get things. */
const USUAL_DIALOG = 4;

interface Blow {
    name: string;
    time: number;
}

/** What runs on the map right now: modes of play, whom the player seeks, who strikes him, and the events' counters. */
export class ArpgInstanceData extends DataBase implements ArpgInstanceContract {
    fightModel = 0;
    autoFightType: number | undefined;
    freeAutoSkllID = 0;
    readonly freeAutoSkills = [11031, 11041, 12051, 12081, 12131, 12141, 12151, 13041, 13141];
    clickType = -1;
    shiftKey = false;
    shiftset = true;
    ctrlKey = false;
    findMonsterid = 0;
    findNPCid = 0;
    findCaiJiid = 0;
    miningTargetUid: Long | null = null;
    mDialogNPC: Entity | null = null;
    fanjiPlayer: PlayerObject | null = null;
    dieCount = 0;
    fellInInstance = false;
    hasFallen = false;
    isDuoqi = false;
    hpRemindBol = true;
    issafe = true;
    dupstate = 0;
    playerMonsterArr: unknown[] = [];
    mapskillid = 0;
    mapskillLevel = 0;
    cjLimitDay = 0;
    diging = false;
    digCd = 0;
    digCrystalLeftCount = 0;
    guwuTimes = 0;
    myGoldTimes = 0;
    myDiamondCount = 0;
    miGongBossState = 0;
    zombieHunterInfo: unknown = null;
    monsterPanelInfo: In<67132> | null = null;
    monsterPanelInfo2: Dict<In<67132>> = {};

    /** The instance that is open. */
    cfgId = 0;
    createTime = 0;
    endTime = 0;
    dreamlandTime = 0;
    cbtRunning = false;
    tiantiTimeOut = false;
    treasurePoint: { x: number; y: number }[] | null = null;

    biqiRank = 0;
    biqiRankData: In<79004> = blankAnswer(79004);
    biqiMyGroup = 1;
    biqiScore = 0;
    biqiKill = 0;
    biqiBossTime = 0;
    biqiBossEnd = 0;
    biqiBuffTime = 0;
    enemyArr: ArpgInstanceContract['enemyArr'] = [];
    SlaveState = 0;
    Slaveinfo: In<86003> | null = null;
    shenYuanTime: In<71076> | null = null;
    shenYuanRank: In<71071> | null = null;
    jiqingpaodianData: In<71057> = blankAnswer(71057);
    jianjiMonsterInfo: In<71056> | null = null;

    private readonly attackYouTime = new Map<string, Blow>();
    private readonly attackTime = new Map<string, Blow>();
    private readonly markMsg: Dict<number> = {};

    setAutoFight(mode: number = PlayMode.byHand): void {
        if (mode === this.autoFightType) return;
        if (this.autoFightType === PlayMode.escort) gd.yabiao.isAuto = false; // nothing leads the player along again unasked
        FightModel.ins().send14(mode === PlayMode.fight);
        if (mode === PlayMode.fight && registry.own) registry.own.pathArr = null;
        if (mode === PlayMode.byHand) {
            gd.boss.sendNotif(Notif.autoFightStopped, 999);
            this.findMonsterid = 0;
        }
        this.autoFightType = mode;
        this.freeAutoSkllID = 0;
        late.GameSceneManager.Instance.curInstance?.setsetAutoFight(mode);
        gd.player.sendNotif(Notif.autoModeChanged, mode);
    }

    /** The player has decided where to go; the main task fetches him from there no more. */
    headFor(npcId = 0, monsterId = 0): void {
        this.seek(npcId, monsterId);
        gd.task.stayHere();
    }

    /** Sets whom the player goes to, or goes to fight, if anybody. Where he was going before is off, and so is the way there. */
    seek(npcId = 0, monsterId = 0): void {
        journey.cancel();
        this.findNPCid = npcId;
        this.findMonsterid = monsterId;
        if (registry.own) registry.own.pathArr = null;
    }

    /** Where he is flown to, the player begins with this monster, if he fights by himself. */
    comeFor(monsterId: number): void {
        journey.comeFor(monsterId);
    }

    stopMinig(): void {
        const target = this.miningTargetUid;
        if (target) {
            const { own } = registry;
            if (own?._entityTargetId === target.toString()) emIns.selectEntity(null);
            this.miningTargetUid = null;
            if (own?.curFsm?.getState() === EntityState.collect) late.freePlayer();
            this.sendNotif(Notif.progressStopped);
        }
        if (this.diging) this.sendNotif(Notif.progressStopped);
    }

    UpdateAttackYou(id: string, name: string): boolean {
        return isNewBlow(this.attackYouTime, id, name);
    }

    /** The last one who struck the player in the last three seconds. */
    checkAttackYou(): string | undefined {
        return this.getAttackerName().at(-1)?.id;
    }

    getAttackerName(): { id: string; name: string }[] {
        return [...this.attackYouTime].flatMap(([id, { name, time }]) =>
            clock.now - time < RECENT ? [{ id, name }] : [],
        );
    }

    checkMyAttack(targetId: string): boolean {
        return isNewBlow(this.attackTime, targetId, '');
    }

    setPlayerMark(playerId: string, mark: number): void {
        this.markMsg[playerId] = mark;
    }

    getShiftKey(): boolean {
        return this.shiftset && this.shiftKey;
    }

    openNPCDialog(npc: Entity, isAboutTask = true): void {
        this.mDialogNPC = npc;
        const row = cm.npc[(npc.gameObject as NpcObject).config.id];
        if (!row) return;
        if (isAboutTask && isInFollowedTask(row.id)) gd.task.showpanel();
        else above.showNpcDialog(row.dialog || USUAL_DIALOG, row);
    }

    addShowBuff({ buffId, cdEndTime, endTime, param }: ShownBuff): void {
        const id = LongValue.from(buffId);
        gd.player.spBuff[buffId] = {
            buffId,
            id,
            endTime,
            entityId: gd.player.uid.toString(),
            param: Number(param),
            cdTime: cdEndTime,
            effects: [],
        };
        gd.player.spBuffCd[buffId] = cdEndTime;
        if (emIns.firstPlayer) this.sendNotif(Notif.cooldownBuffAdded, { entity: emIns.firstPlayer, id });
    }

    removeShowBuff(buffId: number): void {
        delete gd.player.spBuff[buffId];
        this.sendNotif(Notif.specialBuffRemoved, buffId);
    }

    updateSpecialBuff({ buffId, cdEndTime }: In<70008>): void {
        const buff: ARpgBuffVO = {
            buffId,
            id: LongValue.from(buffId),
            endTime: 0,
            entityId: gd.player.uid.toString(),
            param: 0,
            cdTime: cdEndTime.toNumber(),
            effects: [],
        };
        gd.player.spBuff = { [buffId]: buff };
        gd.player.spBuffCd[buffId] = buff.cdTime;
        this.sendNotif(Notif.buffListChanged);
    }

    updateReviveBuffCd(value: Long): void {
        gd.player.reviveBuffCd = value.toNumber();
        this.sendNotif(Notif.reviveCooldownChanged);
    }

    /** A button of an event: leads away while its condition holds, and opens a window else. */
    specialButton(
        [, condition, text, deliverId]: readonly [unknown, condition: string, text: number, deliverId: number],
        data: unknown,
        [uiType = '', first = '', second = '']: readonly string[],
    ): void {
        if (!Logic.checkCondition(condition)) {
            uim.show(Number(uiType), new UIData(data, Number(first), Number(second)));
            return;
        }
        const callback = new CallBack3((answer: number) => this.onCallBack(answer, deliverId));
        late.AlertDialog.showAlert(Lang.getId(text), '', [Lang.get('前往')], callback);
    }

    onCallBack(answer: number, deliverId: number): void {
        if (late.AlertDialog.isAgreed(answer)) teleport(deliverId);
    }

    reliveHandle(record: DeathRecord): void {
        reliveHandle(this, record);
    }

    setNowSkillCount(record: In<21005> | In<79015>): void {
        if (cm.map[gd.map.curMapId]?.killname) return;
        if (uim.getUI(SKILL_COUNTS)) this.sendNotif(Notif.skillCountChanged, record);
        else uim.offer(SKILL_COUNTS, new UIData(record));
    }

    checkCJCorpse(): boolean {
        return this.cjLimitDay <= gd.serv.openDay;
    }

    getFightModelStr(mode: number): string {
        return FIGHT_MODES[mode] ?? '无';
    }

    updateZombieHunter(record: unknown): void {
        this.zombieHunterInfo = record;
        this.sendNotif(Notif.zombieHunterChanged);
    }

    updateMiGongBossState(state: number): void {
        this.miGongBossState = state;
        this.sendNotif(Notif.mazeBossStateChanged);
    }

    updateMonsterPanelInfo(record: In<67132>): void {
        this.monsterPanelInfo = record;
        this.monsterPanelInfo2[record.mapId] = record;
        this.sendNotif(Notif.mapBossesArrived, record);
    }
}

/** Whether the task that the player follows begins or ends with an NPC. */
function isInFollowedTask(npcId: number): boolean {
    const task = gd.task.ingTaskid && cm.task[gd.task.ingTaskid.id];
    return Boolean(task) && (task?.fnpc === npcId || task?.tnpc === npcId);
}

/** Notes a blow; answers whether the one before lies longer back. Every monster has a new id, so old ones are dropped. */
function isNewBlow(blows: Map<string, Blow>, id: string, name: string): boolean {
    const { now } = clock;
    const known = blows.get(id);
    const isNew = !known || now - known.time > RECENT;
    if (known) known.time = now;
    else {
        for (const [other, { time }] of blows) if (now - time > RECENT) blows.delete(other);
        blows.set(id, { name, time: now });
    }
    return isNew;
}
