import { clock, type Timer } from '#platform/clock';
import { frame } from '#platform/frame';
import { log } from '#platform/log';
import type { CheckName } from '../AnglerData';
import { DataBase } from '../DataBase';
import { Answers } from './Answers';

/** The checks of a full run, in their order. */
const ALL: readonly CheckName[] = [
    'checkActivityAngler',
    'checkActivitySingle',
    'checkActivityZhuanshu',
    'checkActivityRecycle',
    'checkXs500WAngler',
    'checkUnionAngler',
    'checkRoleSkillAngle',
    'checkForgeCompoundAngler',
    'checkZsLevelUp',
    'checkZiZhiLingWu',
    'checkEquipFuhun',
    'checkHefuStore',
    'checkHasItemCanBeUse',
    'checkEmailRead',
    'checkFirstCharge',
    'checkDailyCharge',
    'checkBossAnger',
    'checkFashionAnger',
    'checkWorldBossAngler',
    'checkXunBaoCan1',
    'checkArpgBossAnger',
    'checkBagHCAngler',
    'checkBagHCAngler2',
    'checkUnionDonateHint',
    'checkUnderLine',
    'checkXinfaHint',
    'checkBaoshiHint',
    'checkPersonalBossHint',
    'checkStarArmBuild',
    'checkSevenDayLuxury',
    'checkRongyaobaozangHint',
    'checkSignHint',
    'checkTxdyHint',
    'checkDouQiHint',
    'checkShenbingduanzaoHint',
    'checkMengZhuLingHint',
    'checkKuafuHint',
    'checkRuneEquipHint',
    'checkDiShaTaskHint',
    'checkXingGuanTaskHint',
    'checkYaoqianshuHint',
    'checkGuajiHint',
    'checkEquipHunDunXiangQian',
    'checkEquipShenShiFuhun',
    'checkH5ShareHint',
    'checkH5SignHint',
    'checkH5BuffHint',
    'checkStrengthHint',
    'checkGuanZhiHint',
    'checkChongWuHint',
    'chceckZhouWenHint',
];

const THROTTLE = 1000;

/** Spreads the checks of red dots over frames; whatever asks for all of them within a second gets one run. */
export abstract class RedDotQueue extends DataBase {
    /** How many queued checks run in a frame. */
    checkNums = 3;
    readonly checkFuncQueue: CheckName[] = [];
    /** The queue waits until the role's data are there. */
    enabled = false;
    private readonly answers = new Answers(() => this.prepareCheckAll());
    private readonly dicFuncIsInQueue = new Set<CheckName>();
    private ifcheckAll = false;
    private checkAllTime: Timer | null = null;

    constructor() {
        super();
        frame.add('redDots', () => this.updateLogic());
    }

    /** Asks for all checks; those asked for within a second become one run at its end. */
    checkAllAngler(fromTimer = false): void {
        if (!fromTimer) this.ifcheckAll = true;
        if (this.checkAllTime) return;
        this.checkAllSetTimeout();
        this.prepareCheckAll();
        this.ifcheckAll = false;
    }

    checkAllSetTimeout(): void {
        this.checkAllTime = clock.after(THROTTLE, () => {
            this.checkAllTime = null;
            if (this.ifcheckAll) this.checkAllAngler(true);
        });
    }

    prepareCheckAll(): void {
        this.prepareCheck(...ALL);
    }

    /** Queues checks by name; one that waits keeps its place. */
    prepareCheck(...names: CheckName[]): void {
        for (const name of names) {
            if (this.dicFuncIsInQueue.has(name)) continue;
            this.dicFuncIsInQueue.add(name);
            this.checkFuncQueue.push(name);
        }
    }

    /** Runs a few of the waiting checks. */
    updateLogic(): void {
        if (!this.enabled) return;
        for (const name of this.checkFuncQueue.splice(0, this.checkNums)) {
            this.dicFuncIsInQueue.delete(name);
            this.answers.renew(name, () => this.check(name));
        }
    }

    private check(name: string): void {
        const check: unknown = Reflect.get(this, name);
        try {
            if (typeof check === 'function') Reflect.apply(check, this, []);
        } catch (error) {
            log.error(error);
        }
    }
}
