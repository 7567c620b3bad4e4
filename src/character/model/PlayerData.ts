import { CallBack3 } from '#core/CallBack3';
import { Capability } from '#core/Capability';
import { cm } from '#core/cm';
import type { In, Long, RoleBaseData } from '#core/contracts/messages';
import type { PlayerContract } from '#core/contracts/PlayerContract';
import { DateUtil } from '#core/DateUtil';
import { GameEvent, GameEventCenter } from '#core/GameEventCenter';
import { gd } from '#core/gd';
import { globalNumber, globalText } from '#core/globalValue';
import { Lang } from '#core/Lang';
import { Logic } from '#core/Logic';
import { late, ncm, uim } from '#core/late';
import { Notif } from '#core/Notif';
import { PlatformManager, ReportKind, roleReport } from '#core/PlatformManager';
import { js_gameVars } from '#core/settings';
import { ITEM } from '#core/tables/item';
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

const LEVEL_GIFTS = 113;
const GROUP_VIP_LEVEL = 21801;
const OPTION_GUIDE = 21001;
const DOWNLOAD_LEVELS = 13602;
const BOUNTIES = 595;
const EXP_BUFF_ACTION = 163;
const BINDING_BUTTON = 81;
const DESKTOP_TIP = 815;
const STORE = 520;
const LEVEL_UP_SOUND = 2002;
/** The player's own role: everything the server said of it, and what follows from a change. */
export class PlayerData extends UpgradeChecks implements PlayerContract {
    /** A role has entered; false while the roles are shown. */
    havePlayer = true;

    override sendLoginReq(): void {
        EquipModel.ins().send77();
        const role = RoleModel.ins();
        role.send64();
        role.send71();
        role.send73();
    }

    initBaseInfo(record: In<1006>): void {
        this.uid = record.uid;
        if (Vars.$fuid) PlatformModel.ins().send27(String(Vars.$fuid));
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
        this.unionid = record.unionId.isZero() ? null : record.unionId;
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
        gd.task.sendNotif(Notif.guideRowsStale);
        if (cm.global[OPTION_GUIDE] && this.level === globalNumber(OPTION_GUIDE))
            gd.task.sendNotif(Notif.taskGuide, 300);
        this.openUIByLevel(this.level);
        late.ActivityRemindManager.instance.settime();
    }

    openUIByLevel(level: number): void {
        if (Vars.client !== 1 || Capability.mobileUI) return;
        const row = Object.values(cm.supervip).find(({ channel }) => channel === Number(Vars.$channel));
        if (row?.terminal === 1) return;
        if (readNumbers(globalText(DOWNLOAD_LEVELS)).includes(level)) uim.offer(DESKTOP_TIP, new UIData());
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

    updataJingJie(value: number): void {
        this.curJingJieLevelId = value;
        this.sendNotif(Notif.realmChanged);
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

    /** A healing stone is used up: it falls apart, and the player may buy another one. */
    destroyMxs(value: Long): void {
        const [position, stone] = Object.entries(this.equipInfo).find(([, piece]) => piece.lid?.equals(value)) ?? [];
        if (position === undefined) return;
        delete this.equipInfo[position];
        this.sendNotif(Notif.equipChanged, []);
        const text = Lang.get('{0}已耗尽，是否前往商城购买？', stone?.config?.[ITEM.name] ?? '');
        late.AlertDialog.showAlert(text, '', [Lang.get('取消'), Lang.get('确定')], new CallBack3(this.mxsCallBack));
    }

    mxsCallBack(answer: number): void {
        if (late.AlertDialog.isAgreed(answer)) uim.show(STORE);
    }

    autoPet(): boolean {
        return this.petOverTime > Math.floor(DateUtil.serverNow() / 1000);
    }

    private riseTo(level: number): void {
        const threshold = globalNumber(GROUP_VIP_LEVEL);
        const before = this.level;
        const outgrown = this.outgrownPickups();
        if (before < threshold && level >= threshold) this.sendNotif(Notif.groupVipLevelReached, level);
        this.level = level;
        Capability.changeByLevel(level);
        this.sendNotif(Notif.levelUp);
        late.AudioManager.playSound(LEVEL_UP_SOUND);
        gd.angler.checkZsLevelUp(true);
        gd.bag.offerSinceLevel(before);
        this.checkPickupLevel(outgrown);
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
}
