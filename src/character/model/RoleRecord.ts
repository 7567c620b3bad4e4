import type { In, Long, OtherPlayer } from '#core/contracts/messages';
import type { ARpgBuffVO, BagEquipGridData, EquipGridData } from '#core/contracts/types';
import { DataBase } from '#core/DataBase';
import type { Dict } from '#core/Dict';
import { Logic } from '#core/Logic';
import { Notif } from '#core/Notif';
import { Vars } from '#core/Vars';
import { Long as LongValue } from '#net/messages/Long';
import { storage } from '#platform/storage';

const ATTACK_SPEED = 11;
/** The attribute that a career strikes with. */
const STRIKES: Dict<number> = { 1: 5, 2: 93, 3: 95 };

/** What the server said of the own role: who it is, what it has reached, what it can do. */
export class RoleRecord extends DataBase {
    uid: Long = LongValue.Zero;
    unionid: Long | null = null;
    asuramid: Long | null = null;
    roleName = '';
    randomName = '';
    career = 0;
    sex = 0;
    roleCreateTime = 0;
    sid = 0;
    createClient = -1;
    createRole = false;
    /** Rewards for the desktop client, for favourites and for the phone: 0 not yet, 1 can be taken, 2 taken. */
    wdState = 0;
    scState = 0;
    sdState = 0;
    bindMobileState = 0;

    level = 0;
    levelNbvalue = 0;
    levelParam = 0;
    exp: Long = LongValue.Zero;
    upgrade: Long = LongValue.Zero;
    isExpBuff = false;
    expPopAll = 0;
    jingyanchi = 0;
    reinLzNum = 0;
    /** Levels that ask for an activity group when they are reached first. */
    levjj: Dict<number> = {};
    levjjMin = 10_000;

    attribute: Dict<number> = {};
    hpMax = 0;
    mpMax = 0;
    /** Milliseconds from one blow to the next. */
    attIntval = 100;
    power = 0;
    totalPower = 0;
    punishmentNum = 0;

    curJingJieLevelId = 0;
    gmChangeCareerInfo: In<8054> | null = null;
    mhIsAct = 0;
    qihunInfo: In<13056> = [];
    shareCount = 0;
    lastShareTime = 0;
    isAndiGet = false;

    titleId = 0;
    fashionId = 0;
    weaponId = 0;
    fazhenId = 0;
    petId = 0;
    douliId = 0;
    zujiId = 0;
    dqfashionId = 0;
    qieGeId = 0;
    fashionWing = 0;
    /** The mount was left for a blow; the next step mounts again. */
    zuoqiState2 = false;
    private isRiding = false;

    underlineinfo: In<8037> | null = null;
    underlineState = 0;
    petData: In<8012> | null = null;
    petOverTime = 0;
    spBuff: Dict<ARpgBuffVO> = {};
    spBuffCd: Dict<number> = {};
    slBuff = { shenlong: false, endTime: 0 };
    reviveBuffCd = -1;
    killMonsterSet = false;
    killRolePanelXY: In<8045> | null = null;
    main_show = true;
    mainUIState = 0;
    waitToStart = true;
    transTime = 0;
    timeStamp = 0;
    chongWuLV = 0;
    shenWeiLV = 0;
    zhenFaLV = 0;
    choseEquip: EquipGridData | BagEquipGridData | null = null;
    /** Counts the blows of one minute, for the developers. */
    atkNum = 0;
    startTime = 0;
    isTest = false;

    /** The role whose details are open. */
    otherPlayerLongzhuang: Dict<NonNullable<OtherPlayer['killGodList'][number]>> = {};
    private viewed: OtherPlayer | null = null;

    get zuoqiState(): boolean {
        return this.isRiding;
    }

    set zuoqiState(riding: boolean) {
        if (riding === this.isRiding) return;
        this.isRiding = riding;
        this.sendNotif(Notif.mountedChanged);
    }

    get otherPlayer(): OtherPlayer | null {
        return this.viewed;
    }

    set otherPlayer(player: OtherPlayer | null) {
        this.viewed = player;
        this.otherPlayerLongzhuang = {};
        for (const entry of player?.killGodList ?? []) if (entry) this.otherPlayerLongzhuang[entry.index] = entry;
    }

    getAtk(): number {
        return this.attribute[STRIKES[this.career] ?? 0] ?? 0;
    }

    sameCareer(career?: number): boolean {
        return !career || career === this.career;
    }

    setPower(value: number): void {
        this.power = value;
        this.sendNotif(Notif.powerChanged);
    }

    setTotalPower(value: Long): void {
        this.totalPower = value.toNumber();
    }

    setBasicAttribute({
        attributeType,
        attributeValue,
    }: {
        attributeType: readonly number[];
        attributeValue: readonly Long[];
    }): void {
        attributeType.forEach((type, at) => {
            this.attribute[type] = attributeValue[at]?.toNumber() ?? 0;
        });
        this.timeBlows();
    }

    /** Stores one attribute; answers by how much it rose. */
    changePropoty(type: number, value: number): number {
        const rise = value - (this.attribute[type] ?? 0);
        this.attribute[type] = value;
        if (type === 1) this.hpMax = value;
        else if (type === 2) this.mpMax = value;
        else if (type === ATTACK_SPEED) this.timeBlows();
        return rise;
    }

    /** For the page around the game, which reads it before the next login. */
    protected keep(what: string, value: number): void {
        storage.set(`${Vars.serverid}_${Vars.username}_${what}`, String(value));
    }

    private timeBlows(): void {
        this.attIntval = Logic.calculateAttIntval(this.attribute[ATTACK_SPEED] ?? 0, this.career);
    }
}
