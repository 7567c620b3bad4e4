/*
 * Computes the red dots, the flags that tell the player where something can be done, and keeps
 * them as fields of one object. A check reads the game data in gd, often through the functions in
 * rules, sets its fields and may then send Notif.redDotsChanged; that notice names no dot, so
 * listeners have to read the fields themselves. Some rules belong to features, which register them
 * by the check's name and get the whole aggregator to write to. Many checks do nothing until the
 * role has entered, and the activity dots also depend on the recycling flags being set first.
 */
import { clock } from '#platform/clock';
import { ActivityTimeUtil } from './ActivityTimeUtil';
import { cm } from './cm';
import { checkCondition } from './conditions/checkCondition';
import type { AnglerContract } from './contracts/AnglerContract';
import type { Dict } from './Dict';
import { gd } from './gd';
import { globalText } from './globalValue';
import { Notif } from './Notif';
import { activityDot, hasLuxuryReward, hasNaming } from './redDots/activityDots';
import { RedDotQueue } from './redDots/RedDotQueue';
import * as rules from './redDots/rules';

type OwnName = Exclude<keyof AnglerData, keyof RedDotQueue>;
/** The checks, which are queued by their names. */
export type CheckName = {
    /**
     * Keeps a member's name if it can be called as a check, else `never`, which drops out when the
     * mapped type is indexed. The parameter decides: checkCompoundAngler takes a number and is
     * left out, while a method without parameters fits, even one that returns a boolean, such as
     * checkGuanmingHint.
     */
    [Name in OwnName]: AnglerData[Name] extends (notify?: boolean) => void ? Name : never;
}[OwnName];
/** Computes a check whose rule belongs to a feature: sets flags of the aggregator. */
type RedDotRule = (angler: AnglerData) => void;

const FEATURE_RULES = new Map<string, RedDotRule>();

/** For features: the rule behind one of the checks that the aggregator only queues, such as "checkUnionAngler". */
export function redDotRule(check: CheckName, rule: RedDotRule): void {
    // There is one rule per check: a second call for the same name replaces the first.
    FEATURE_RULES.set(check, rule);
}

const BOSS_BEAT = 60_000;
const TREASURE_KEY = 20020213;
const CROSS_SERVER = 43014;

/** Activities whose own dots go by those for handing in equipment. */
const HAND_INS = [421, 418];

/**
 * The flags of the aggregator come in two kinds: numbers, 0 or 1, for which this converts, and
 * plain booleans.
 */
const flag = (value: boolean): number => (value ? 1 : 0);

/** The red dots of the whole client: one flag for everything that offers the player something to do now. */
export class AnglerData extends RedDotQueue implements AnglerContract {
    /** Activity group -> activity -> 1 with a dot. */
    activity_groups: Dict<Dict<number>> = {};
    /** Activity group -> 1 some dot, 2 none. */
    activity_groups_hint: Dict<number> = {};
    /** Dots that show once and were seen. */
    onceRedDic: Dict<boolean> = {};

    union_show = 0;
    union_store = 0;
    union_store_jl = 0;
    union_zhboss = 0;
    union_tzboss = 0;
    union_slboss = 0;
    union_active = 0;
    union_apply = 0;
    union_redpackage = 0;
    union_zhenying = 0;
    zizhi_lingwu = 0;
    equip_fuhun = 0;
    hefuLevEnough = 0;
    bag_hasItemCanBeUse = 0;
    email_read = 0;
    baodian_read = 0;
    fashion = 0;
    fashion1 = 0;
    fashion2 = 0;
    fashion3 = 0;
    fashion4 = 0;
    fashion5 = 0;
    fashion6 = 0;
    sevenAngler = 0;
    activityArmRecycleHint = 0;
    activitySuitRecycleHint = 0;
    activityGeRenArmRecycleHint = 0;
    activitySingleArmHint = 0;
    activityZhuanshuHint = 0;
    rongyaobaozangHint = 0;
    bagHCnumber = 0;
    first_charge = 0;
    day_pay = 0;
    world_state = 0;
    autoHjSetting = 0;

    zs_levelup = false;
    equip_shenshi_fuhun = false;
    equip_hundun_xiangqian = false;
    guajiaHint = false;
    kuafuHint = false;
    fashionduanzaoHint = false;
    shenbingduanzaoHint = false;
    yaoqianshuHint = false;
    sevenDayLuxury = false;
    xinfaHint = false;
    baoshiHint = false;
    runeHint = false;
    unionDonateHint = false;
    personalBossHint = false;
    diShaTaskHint = false;
    xingGuanTaskHint = false;
    txdyHint = false;
    h5ShareHint = false;
    h5BuffHint = false;
    h5SignHint = false;
    strengthHint = false;
    guanzhiHint = false;
    douqiHint = false;
    chongwuHint = false;
    zhouwenhint = false;

    constructor() {
        super();
        // The beat starts with the aggregator and announces the minute; it runs no check itself.
        clock.every(BOSS_BEAT, () => this.sendNotif(Notif.minuteTick));
    }

    /** Tells the views that red dots may have changed. */
    updateAnglerChange(): void {
        this.sendNotif(Notif.redDotsChanged);
    }

    /** The dots of one group's activities, or of all (0). */
    checkActivityAngler(notify = true, group = 0): void {
        if (!this.hasEntered) return;
        // Read from the fields as they stand, so checkActivityRecycle has to set them before it
        // calls this method.
        const recycle = {
            arm: this.activityArmRecycleHint,
            suit: this.activitySuitRecycleHint,
            personal: this.activityGeRenArmRecycleHint,
        };
        let changed = false;
        for (const [key, activities] of Object.entries(gd.activity.activitygroups)) {
            if (group !== 0 && group !== Number(key)) continue;
            const dots = this.activity_groups[key] ?? {};
            // Keeps the group's record across calls, so that the dots of the last check are there
            // to compare with.
            this.activity_groups[key] = dots;
            for (const [id, { goalBean }] of Object.entries(activities)) {
                const dot = activityDot(Number(id), Number(key), goalBean, recycle);
                // An undefined dot leaves the stored value as it is. A first dot of false still
                // counts as a change, since a missing entry differs from 0.
                if (dot === undefined || dots[id] === flag(dot)) continue;
                dots[id] = flag(dot);
                changed = true; // a window shows the dots of single activities
            }
            // Taken from the whole record, so one lit activity is enough. With 2 for none, a group
            // without dots differs from one not yet checked, which has no entry.
            const hint = Object.values(dots).includes(1) ? 1 : 2;
            if (this.activity_groups_hint[key] === hint) continue;
            this.activity_groups_hint[key] = hint;
            changed = true;
        }
        // A pass that changes nothing stays silent, even when asked to notify.
        this.told(notify && changed);
    }

    checkActivitySingle(notify = true): void {
        if (!this.hasEntered) return;
        this.activitySingleArmHint = flag(this.runs(419) && rules.hasSingleReward(419));
        this.told(notify);
        // Goes out even with `notify` false, unlike the notice of changed dots.
        this.sendNotif(Notif.equipFirstGetHint);
    }

    checkActivityZhuanshu(notify = true): void {
        if (!this.hasEntered) return;
        this.activityZhuanshuHint = flag(this.runs(417) && rules.hasSingleReward(417));
        this.told(notify);
        this.sendNotif(Notif.equipFirstGetHint);
    }

    checkActivityRecycle(notify = true): void {
        if (!this.hasEntered) return;
        const dots = rules.recycleDots();
        this.activityArmRecycleHint = flag(dots.arm);
        this.activitySuitRecycleHint = flag(dots.suit);
        this.activityGeRenArmRecycleHint = flag(dots.personal);
        // The dots of these activities go by the three flags above, so their groups are checked
        // after those are set. The groups are checked silently, and one notice at the end covers
        // everything.
        for (const id of HAND_INS) {
            const row = cm.activitys[id];
            if (row) this.checkActivityAngler(false, row.group);
        }
        this.told(notify);
    }

    checkSevenDayLuxury(notify = true): void {
        const hint = rules.isOpen(614) && hasLuxuryReward();
        // Tells only of a change, and does not ask whether the role has entered.
        if (hint === this.sevenDayLuxury) return;
        this.sevenDayLuxury = hint;
        this.told(notify);
    }

    checkZsLevelUp(notify = true): void {
        if (!this.hasEntered) return;
        const open = rules.isOpen(558, 1);
        this.zs_levelup = open && rules.canRebirth();
        // While the feature is closed the flag goes to false without a notice.
        this.told(notify && open);
    }

    checkZiZhiLingWu(notify = true): void {
        this.zizhi_lingwu = flag(rules.hasBetterAptitude());
        this.told(notify);
    }

    checkEquipFuhun(notify = true): void {
        this.equip_fuhun = flag(rules.canSocketSoul());
        this.told(notify);
    }

    checkEquipShenShiFuhun(notify = true): void {
        const open = rules.isOpen(379);
        this.equip_shenshi_fuhun = open && rules.canSocketTitan();
        this.told(notify && open);
    }

    checkEquipHunDunXiangQian(notify = true): void {
        // Undefined stands for closed: the flag is then cleared without a notice, while a false
        // from the open feature is told.
        const hint = rules.isOpen(392) ? rules.canSocketChaos() : undefined;
        this.equip_hundun_xiangqian = hint ?? false;
        this.told(notify && hint !== undefined);
    }

    /**
     * A check whose parameter is written `_notify` stores its flag and sends nothing, so views see
     * the new value when something else makes them read it.
     */
    checkGuajiHint(_notify = true): void {
        this.guajiaHint =
            rules.isOpen(526, 3) &&
            ((gd.guaji.liXianGuaJiInfo?.rewardList.length ?? 0) > 0 ||
                Object.keys(gd.xunbao.lixianWarehouses).length > 0);
    }

    checkEmailRead(notify = true): void {
        if (!this.hasEntered) return;
        this.email_read = flag(rules.hasMail(gd.email.emails));
        this.told(notify);
    }

    checkBaoDianRead(notify = true): void {
        if (!this.hasEntered) return;
        this.baodian_read = flag(rules.hasMail(gd.email.baodians));
        this.told(notify);
    }

    checkFirstCharge(notify = true): void {
        if (!this.hasEntered) return;
        // Cleared first, so that a missing group leaves no old dot behind; that way out sends no
        // notice.
        this.first_charge = 0;
        const group = gd.activity.activitygroups[737];
        if (!group) return;
        const goals = group[17020]?.goalBean ?? [];
        this.first_charge = flag(goals.some(goal => goal?.rewardState === 1));
        // Becomes 1 when the goals are all at state 2. `every` also holds for an empty list, so
        // without goals this is 1 while the dot stays off.
        gd.recharge.firstTotalGetBol = flag(goals.every(goal => goal?.rewardState === 2));
        this.told(notify);
    }

    checkKuafuHint(_notify = true): void {
        this.kuafuHint = checkCondition(globalText(CROSS_SERVER)) && gd.kuafu.tiliState === 0;
    }

    checkFashionAnger(notify = true): void {
        // When this returns, the earlier flags stay as they are.
        if (!this.hasEntered || !rules.isOpen(501)) return;
        // With an empty bag these five flags keep their last values and still feed the sum below.
        if (gd.bag.itemList.length > 0) {
            const [two, three, four, five, six] = [2, 3, 4, 5, 6].map(type => flag(gd.fame.checkSelectAnger(type)));
            Object.assign(this, { fashion2: two, fashion3: three, fashion4: four, fashion5: five, fashion6: six });
        }
        this.fashion1 = 0;
        const all = [this.fashion2, this.fashion3, this.fashion4, this.fashion5, this.fashion6];
        const fashion = flag(all.includes(1));
        // Compares the sum, not the parts: if fashion2 goes out while fashion3 stays lit, nothing
        // is told.
        if (fashion === this.fashion) return;
        this.fashion = fashion;
        this.told(notify);
    }

    checkFashionduanzaoHint(_notify = true): void {
        this.fashionduanzaoHint = rules.canForgeLook();
    }

    checkShenbingduanzaoHint(_notify = true): void {
        this.shenbingduanzaoHint = rules.canForgeWeapon();
    }

    checkSevenAngler(notify = true): void {
        if (!this.hasEntered) return;
        this.sevenAngler = flag(rules.hasSevenDaysReward());
        this.told(notify);
    }

    checkRongyaobaozangHint(_notify = true): void {
        // Ten is the threshold: 9 keys give 0, 10 give 1.
        this.rongyaobaozangHint = flag(gd.bag.getCount(TREASURE_KEY, true) >= 10);
    }

    checkBagHCAngler(notify = true): void {
        if (!this.hasEntered) return;
        const open = rules.isOpen(518);
        this.bagHCnumber = flag(open && rules.canCompoundAny());
        this.told(notify && open);
    }

    checkXinfaHint(_notify = true): void {
        this.xinfaHint = gd.xinfa.checkHunshiHint();
    }

    checkBaoshiHint(_notify = true): void {
        this.baoshiHint = gd.xinfa.checkBaoshiHint();
    }

    checkRuneEquipHint(_notify = true): void {
        this.runeHint = gd.bag.checkRuneHint();
    }

    checkDiShaTaskHint(_notify = true): void {
        this.diShaTaskHint = gd.task.getUnionTaskRed();
    }

    checkXingGuanTaskHint(_notify = true): void {
        this.xingGuanTaskHint = gd.task.getXingGuanTaskRed();
    }

    checkTxdyHint(notify = true): void {
        if (!this.hasEntered) return;
        // A task that is not in the record compares undefined with 3 and gives false.
        this.txdyHint = gd.task.dailyTaskDic[202]?.state === 3;
        this.told(notify);
    }

    checkH5ShareHint(_notify = true): void {
        this.h5ShareHint = rules.canShare();
    }

    checkH5BuffHint(_notify = true): void {
        this.h5BuffHint = rules.hasBuffGift();
    }

    checkH5SignHint(_notify = true): void {
        this.h5SignHint = rules.canSignIn();
    }

    checkStrengthHint(notify = true): void {
        const open = rules.isOpen(589);
        this.strengthHint = open && rules.canStrengthen();
        this.told(notify && open);
    }

    checkGuanZhiHint(notify = true): void {
        this.guanzhiHint = rules.canRiseInRank();
        this.told(notify);
    }

    checkDouQiHint(notify = true): void {
        // checkHint is not called before the role has entered; until then the flag is false and no
        // notice goes out.
        this.douqiHint = this.hasEntered && gd.douqi.checkHint();
        this.told(notify && this.hasEntered);
    }

    checkChongWuHint(notify = true): void {
        this.chongwuHint = gd.chongWu.getLevelUpHint();
        this.told(notify);
    }

    chceckZhouWenHint(notify = true): void {
        this.zhouwenhint = gd.xinfa.checkZhouWenHint();
        this.told(notify);
    }

    checkYaoqianshuHint(_notify = true): void {
        this.yaoqianshuHint = false;
    }

    checkUnionDonateHint(notify = true): void {
        this.unionDonateHint = false;
        this.told(notify && this.hasEntered);
    }

    checkPersonalBossHint(_notify = true): void {
        this.personalBossHint = false; // the window behind its button does not lead to these bosses
    }

    checkWorldBossAngler(_notify = true): void {
        if (this.hasEntered) this.world_state = 0;
    }

    checkHJSettingAnger(notify = true): void {
        this.autoHjSetting = 0;
        this.told(notify);
    }

    checkKingForbiddenAnger(notify = true): void {
        this.told(notify);
    }

    checkSearchAngler(): void {}

    checkHasItemCanBeUse(notify = true): void {
        this.bag_hasItemCanBeUse = flag(rules.hasUsableItem());
        this.told(notify);
    }

    checkDailyCharge(notify = true): void {
        this.day_pay = flag(rules.hasRechargeReward());
        this.told(notify);
    }

    checkHefuStore(notify = true): void {
        this.hefuLevEnough = flag(rules.canBuyMergedGoods());
        this.told(notify);
    }

    checkUnionAngler(notify = true): void {
        // Set before the feature's rule runs, so that the rule finds the new value and one notice
        // afterwards covers both.
        this.union_redpackage = flag(rules.hasRedPacket());
        FEATURE_RULES.get('checkUnionAngler')?.(this);
        this.told(notify);
    }

    // The rules of these belong to features, which hand them over with `redDotRule`.

    checkArpgBossAnger(notify = true): void {
        // The name must equal the one the feature registers. byFeature takes a plain string, so a
        // misspelt name compiles and simply finds no rule.
        this.byFeature('checkArpgBossAnger', notify);
    }

    checkGoldBattleFieldCan(notify = true): void {
        this.byFeature('checkGoldBattleFieldCan', notify);
    }

    checkFuncOpenReward(notify = true): void {
        this.byFeature('checkFuncOpenReward', notify);
    }

    checkRoleSkillAngle(notify = true): void {
        this.byFeature('checkRoleSkillAngle', notify);
    }

    checkXunBaoCan1(notify = true): void {
        this.byFeature('checkXunBaoCan1', notify);
    }

    checkUnderLine(notify = true): void {
        this.byFeature('checkUnderLine', notify);
    }

    checkXs500WAngler(notify = true): void {
        this.byFeature('checkXs500WAngler', notify);
    }

    checkForgeCompoundAngler(notify = true): void {
        this.byFeature('checkForgeCompoundAngler', notify);
    }

    checkBossAnger(notify = true): void {
        this.byFeature('checkBossAnger', notify);
    }

    checkBagHCAngler2(notify = true): void {
        this.byFeature('checkBagHCAngler2', notify);
    }

    checkStarArmBuild(notify = true): void {
        this.byFeature('checkStarArmBuild', notify);
    }

    checkSignHint(notify = true): void {
        this.byFeature('checkSignHint', notify);
    }

    checkMengZhuLingHint(notify = true): void {
        this.byFeature('checkMengZhuLingHint', notify);
    }

    /** For the window of recipes: whether one of a page can be made (-1: of any). */
    checkCompoundAngler(kind = -1): boolean {
        // For -1 the opening is checked with 0, as Math.max(0, -1) is 0, while canCompound still
        // gets the -1.
        return this.hasEntered && rules.isOpen(518, Math.max(0, kind)) && rules.canCompound(kind);
    }

    checkEquipduanzaoHint(slot: number): boolean {
        // Answered on the spot: no flag is kept and no notice sent, and the number parameter keeps
        // the method out of CheckName.
        return rules.canForge(slot);
    }

    checkGuanmingHint(): boolean {
        return hasNaming();
    }

    /** Before the role's data are there most checks would read nothing. */
    private get hasEntered(): boolean {
        // Read afresh at each check. A check that returns because of it leaves its flags as they
        // were.
        return gd.serv.enterComp;
    }

    private runs(activityId: number): boolean {
        // Being listed is enough, since `show` defaults to true: on open day 4 an activity that
        // runs on days 5 to 6 but is shown from 4 to 7 counts here. An id without a row gives
        // false.
        return ActivityTimeUtil.checkActivityState(cm.activitys[activityId]);
    }

    private told(notify: boolean): void {
        // To be called after the flags are written, since listeners read them on this notice.
        if (notify) this.sendNotif(Notif.redDotsChanged);
    }

    private byFeature(check: string, notify: boolean): void {
        // Without a rule the flags stay as they are, yet the notice still goes out.
        FEATURE_RULES.get(check)?.(this);
        this.told(notify);
    }
}
