import { Capability } from '#core/Capability';
import { cm } from '#core/cm';
import type { In, Long, RoleBaseData } from '#core/contracts/messages';
import type { PlayerContract } from '#core/contracts/PlayerContract';
import { DateUtil } from '#core/DateUtil';
import { GameEvent, GameEventCenter } from '#core/GameEventCenter';
import { gd } from '#core/gd';
import { globalNumber, globalText } from '#core/globalValue';
import { LocalCache } from '#core/LocalCache';
import { Logic } from '#core/Logic';
import { late, ncm, uim } from '#core/late';
import { Notif } from '#core/Notif';
import { PlatformManager, ReportKind, roleReport } from '#core/PlatformManager';
import { UIType } from '#core/registries/UIType';
import { js_gameVars } from '#core/settings';
import { readNumbers } from '#core/text/lists';
import { UIData } from '#core/UIData';
import { Vars } from '#core/Vars';
import { ActivityModel } from '#net/messages/groups/ActivityModel';
import { EquipModel } from '#net/messages/groups/EquipModel';
import { PlatformModel } from '#net/messages/groups/PlatformModel';
import { RoleModel } from '#net/messages/groups/RoleModel';
import { clock } from '#platform/clock';
import { attributeFloats } from './attributeFloats';
import { UpgradeChecks } from './UpgradeChecks';

const HIT_INGOTS = 310;
const LEVEL_GIFTS = 113;
const GROUP_VIP_LEVEL = 21801;
const OPTION_GUIDE = 21001;
const DOWNLOAD_LEVELS = 13602;
const BOUNTIES = 595;
const HIT_REWARD = { plain: 43021, recharged: 43412, recharges: 43413 };
const EXP_BUFF_ACTION = 163;
const RECHARGE_PATROL = 100001;
const VIP_STORE_BUTTON = 32;
const BINDING_BUTTON = 81;
const DESKTOP_TIP = 815;
const FIRST_SELL_TYPE = 5;
/** How often the server was merged -> the sell type of its VIP goods. */
const MERGED_SELL_TYPES: Record<number, number> = { 2: 18, 3: 19, 4: 194 };
const LEVEL_UP_SOUND = 2002;

/** The player's own role: everything the server said of it, and what follows from a change. */
export class PlayerData extends UpgradeChecks implements PlayerContract {
    override sendLoginReq(): void {
        EquipModel.ins().send77();
        const role = RoleModel.ins();
        role.send64();
        role.send71();
        role.send73();
        this.listEquipment();
    }

    initBaseInfo(record: In<1006>): void {
        this.uid = record.uid;
        if (Vars.$fuid) PlatformModel.ins().send27(String(Vars.$fuid));
    }

    /** Another role begins from nothing: what was bought or worn by the last one is not its own. */
    forgetRole(): void {
        this.equipInfo = {};
        this.attribute = {};
        this.vipAwardDic = {};
        this.freeVipAwardDic = {};
        this.isfirstHandyKey = true;
    }

    setBaseInfo(record: RoleBaseData): void {
        this.roleName = record.name;
        this.career = record.career;
        this.sex = record.sex;
        this.level = record.level;
        this.levelParam = record.levelParam;
        this.totalPower = record.totalPower.toNumber();
        this.roleCreateTime = record.roleCreateTime;
        this.punishmentNum = record.punishmentNum;
        this.yuekaInfo = record.yuekaInfo;
        this.ZZyuekaInfo = record.ZZyuekaInfo;
        this.setBasicAttribute(record);
        Capability.changeByLevel(this.level);
        this.sendNotif(Notif.baseInfoChanged);
    }

    attributeChange({ attr, power, closePiaoZi }: In<8001>): void {
        if (!attr) return;
        const rises = attr.attributeType.map(
            (type, at) => [type, this.changePropoty(type, attr.attributeValue[at]?.toNumber() ?? 0)] as const,
        );
        const lines = closePiaoZi ? [] : attributeFloats(rises);
        if (lines.length) clock.after(100, () => ncm.show(lines));
        this.setPower(power.toNumber());
        this.sendNotif(Notif.attributesChanged);
        gd.activity.updateQieGeJiAlthletic();
    }

    setExp(record: In<8003>): void {
        const now = Math.floor(DateUtil.serverNow() / 1000);
        if (record.logAction === EXP_BUFF_ACTION && this.isExpBuff && now < record.nextAddExpTime) {
            const wait = (record.nextAddExpTime - now) * 1000 - 2100;
            clock.after(wait, () => this.sendNotif(Notif.expBuffSoon, record));
        }
        this.exp = record.curExp;
        this.upgrade = record.upgrade;
        this.sendNotif(Notif.expChanged, record);
        this.sendNotif(Notif.expGained);
    }

    setExpLevelUID({ curLevel, levelPower }: In<8004>): void {
        this.levelNbvalue = levelPower;
        if (curLevel > this.level) this.riseTo(curLevel);
        else this.level = curLevel;
        this.sendNotif(Notif.levelChanged);
        this.sendNotif(Notif.levelRecordArrived);
        this.remindOfBounties();
        if (cm.global[OPTION_GUIDE] && this.level === globalNumber(OPTION_GUIDE))
            gd.task.sendNotif(Notif.taskGuide, 300);
        this.openUIByLevel(this.level);
        this.checkPickupLevel();
    }

    openUIByLevel(level: number): void {
        if (Vars.client !== 1 || Capability.mobileUI) return;
        const row = Object.values(cm.supervip).find(({ channel }) => channel === Number(Vars.$channel));
        if (row?.terminal === 1) return;
        if (readNumbers(globalText(DOWNLOAD_LEVELS)).includes(level)) uim.show(DESKTOP_TIP, new UIData());
    }

    getExpBuff(value: boolean): void {
        this.isExpBuff = value;
        this.sendNotif(Notif.buffTimesStale);
    }

    getRandomName(): string {
        return this.randomName;
    }

    setRandomName(value: string): void {
        this.randomName = value;
        if (js_gameVars.createRoleMsg) Reflect.set(js_gameVars.createRoleMsg, 'randomRoleName', value);
        this.sendNotif(Notif.randomNameArrived, value);
    }

    changeRoleName(value: string): void {
        this.roleName = value;
        this.sendNotif(Notif.nameChanged);
    }

    changeWdState(value: number): void {
        this.wdState = value;
        this.sendNotif(Notif.terminalRewardChanged);
    }

    changeSCState(value: number): void {
        this.scState = value;
        this.sendNotif(Notif.terminalRewardChanged);
    }

    changeSdState(value: number): void {
        this.sdState = value;
        this.sendNotif(Notif.terminalRewardChanged);
    }

    changeBindSJState(state: number): void {
        this.bindMobileState = state;
        GameEventCenter.Instance.dispatcher(GameEvent.refreshActivityButton, BINDING_BUTTON);
        this.sendNotif(Notif.phoneBindingChanged, state);
    }

    updateActivityAngler(flag = true): void {
        if (flag) this.sendNotif(Notif.activityRedDotsStale);
    }

    changeVipInfo({ curLevel, curExp }: In<28005>): void {
        this.keepVip(curLevel, curExp);
        gd.angler.checkHefuStore(true);
    }

    setVipInfo({ level, exp }: In<28006>): void {
        this.keepVip(level, exp);
    }

    setVipAwardArr(list: number[]): void {
        const count = gd.serv.hefuCount;
        const merged = MERGED_SELL_TYPES[count] ?? (count > 4 ? 195 : 17);
        const bought = (sellId: number): number => list.filter(id => cm.store[id]?.sellId === sellId).length;
        this.canBuy1 = bought(FIRST_SELL_TYPE);
        this.canBuy2 = bought(merged);
        this.vipAwardDic = Object.fromEntries(list.map(id => [id, 1]));
        gd.angler.checkHefuStore(true);
        GameEventCenter.Instance.dispatcher(GameEvent.refreshActivityButton, VIP_STORE_BUTTON);
        this.sendNotif(Notif.vipAwardsChanged);
    }

    vipFreeAwardArr(list: number[]): void {
        for (const id of list) this.freeVipAwardDic[id] = 1;
        this.sendNotif(Notif.freeVipAwardsChanged);
    }

    /** Ingots that each blow brings. */
    getDDYBNum(): number {
        const { plain, recharged, recharges } = HIT_REWARD;
        const isRecharged = readNumbers(globalText(recharges)).some(id => this.rechargeInfo[id]);
        return globalNumber(isRecharged ? recharged : plain);
    }

    updateDDYB({ daoDaoYuanBao, daoDaoAttr }: In<8063>): void {
        this.daoDaoYuanBaoNum = daoDaoYuanBao.toNumber();
        this.attribute[HIT_INGOTS] = daoDaoAttr.toNumber();
    }

    updataJingJie(value: number): void {
        this.curJingJieLevelId = value;
        this.sendNotif(Notif.realmChanged);
    }

    updateTiyanTimeInfo(record: In<8070>): void {
        this.tiyanTimeInfo = record;
        const now = Math.floor(DateUtil.serverNow() / 1000);
        if (Math.max(record.rangePickEndTime, record.autoRecyclingEndTime) > now) uim.show(UIType.TequanButtonCtrl);
        this.sendNotif(Notif.trialTimesChanged);
    }

    updateRechargeInfo(list: string[]): void {
        this.rechargeInfo = Object.fromEntries(list.map(text => readNumbers(text)));
        const recharge = Number(cm.patrolMap[RECHARGE_PATROL]?.param);
        gd.autopatrol.isRechargeXunhang = (this.rechargeInfo[recharge] ?? 0) > 0;
        this.sendNotif(Notif.productCountsChanged);
    }

    updateTeQuanCardInfo(list: string[]): void {
        this.teQuanCardInfo = Object.fromEntries(list.map(text => readNumbers(text)));
    }

    updateChangeCareerInfo(record: In<8054>): void {
        this.gmChangeCareerInfo = record;
        this.sendNotif(Notif.careerChangeRecord);
    }

    updateQiHunInfo(record: In<13056>): void {
        this.qihunInfo = record;
        this.sendNotif(Notif.equipSpiritChanged);
        gd.angler.sendNotif(Notif.redDotsChanged);
    }

    setMhActState(value: number): void {
        this.mhIsAct = value;
        this.sendNotif(Notif.mhStateChanged);
    }

    setKillPanelXY(record: In<8045>): void {
        this.killRolePanelXY = record;
        this.sendNotif(Notif.killPanelMoved);
    }

    setShenlong(record: In<8047>): void {
        this.slBuff = record;
        this.sendNotif(Notif.divineDragonEffect);
    }

    /** The worn healing stone gives some of its charge. */
    updateMxsHpMp({ hp }: In<13030>): void {
        const stone = this.wornPieces().find(piece => piece.healStoneBean);
        if (stone?.healStoneBean) stone.healStoneBean = { ...stone.healStoneBean, current: hp.toNumber() };
        this.sendNotif(Notif.equipChanged, []);
    }

    destroyMxs(value: Long): void {
        const [position] = Object.entries(this.equipInfo).find(([, piece]) => piece.lid?.equals(value)) ?? [];
        if (position === undefined) return;
        delete this.equipInfo[position];
        this.sendNotif(Notif.equipChanged, []);
    }

    autoPet(): boolean {
        return this.petOverTime > Math.floor(DateUtil.serverNow() / 1000);
    }

    private riseTo(level: number): void {
        const threshold = globalNumber(GROUP_VIP_LEVEL);
        if (this.level < threshold && level >= threshold) this.sendNotif(Notif.groupVipLevelReached, level);
        this.level = level;
        Capability.changeByLevel(level);
        this.sendNotif(Notif.levelUp);
        late.AudioManager.playSound(LEVEL_UP_SOUND);
        gd.angler.checkZsLevelUp(true);
        this.askForLevelGifts();
        this.keep('level', level);
        PlatformManager.Instance.dataReport(roleReport(ReportKind.levelRise));
    }

    private askForLevelGifts(): void {
        if (this.level < this.levjjMin) return;
        const [reached] =
            Object.entries(this.levjj).find(([at, asked]) => Number(at) <= this.level && asked === 0) ?? [];
        if (reached === undefined) return;
        ActivityModel.ins().send3(cm.activitys[LEVEL_GIFTS]?.group ?? 0);
        this.levjj[reached] = 1;
    }

    private remindOfBounties(): void {
        const rows = cm.open_level[BOUNTIES];
        const { minType } = gd.xuanShang;
        if (!rows || minType === undefined) return;
        const [first] = Object.values(rows);
        const bounty = cm.xuanShang[minType];
        const { checkCondition } = Logic;
        if (first && checkCondition(first.openCondition) && (!bounty || checkCondition(bounty.condition)))
            gd.task.sendNotif(Notif.taskListChanged);
    }

    private keepVip(level: number, exp: number): void {
        this.vipLevel = level;
        this.vipExp = exp;
        this.keep('vip', level);
        this.sendNotif(Notif.vipLevelChanged);
    }

    /** For the page around the game, which reads it before the next login. */
    private keep(what: string, value: number): void {
        LocalCache.getInstance().setGlobal(`${Vars.serverid}_${Vars.username}_${what}`, String(value));
    }
}
