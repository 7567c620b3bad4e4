import { cm } from '#core/cm';
import { gd } from '#core/gd';
import { globalText } from '#core/globalValue';
import { Logic } from '#core/Logic';
import { emIns } from '#core/late';
import { Notif } from '#core/Notif';
import { MapClass } from '#core/registries/MapClass';
import { Setting } from '#core/registries/Setting';
import { readNumbers } from '#core/text/lists';
import type { EntityInfo } from '../plates/EntityInfo';
import { EntityInfoType } from '../plates/EntityInfoType';
import { showHitPoints } from '../skills/showBlow';
import { AnimalEntity } from './AnimalEntity';
import { EffectSlot } from './EffectSlot';
import type { Skins } from './FigureEntity';
import { PlayerObject } from './objects/PlayerObject';

/** What others look like while they are not drawn in full detail. */
const PLAIN_BODY = 9009;
/** Class of the maps on which nobody shows a title. */
const NO_TITLES = MapClass.honourBattle;
/** Auras of the privileges, the first level first. */
const PRIVILEGE_AURAS = 42910;
/** How much higher auras and signs sit over a rider. */
const [AURA_HIGHER, SIGN_HIGHER] = [80, 50];
const RING_SIZE = 0.75;
const FLAG = 92237;
/** A place in a circle that may be seized. */
const INSIDE = 1;
const HALF_SEEN = 0.5;
/** Under the figure. */
const BELOW = -1;

/** A player's character, the own one included. */
export class Player extends AnimalEntity {
    declare fighterObject: PlayerObject;
    _flagOn = false;
    readonly moveNext = false;
    /** Tells friend from foe where players fight for sides; 0: guild and deeds decide. */
    private sideColour = 0;
    private readonly soulRingEff = new EffectSlot(this);
    private readonly dqEff = new EffectSlot(this);
    private readonly dqEff1 = new EffectSlot(this);
    private readonly dqFashionEff = new EffectSlot(this);
    private readonly _shenliEffect = new EffectSlot(this);
    private readonly _faQiEffect = new EffectSlot(this);
    private readonly _flagEffect = new EffectSlot(this);

    get playerObject(): PlayerObject {
        return this.fighterObject;
    }

    override createComponents(record: PlayerObject): void {
        super.createComponents(record);
        this.updateSoulRing();
        this.updateDouQi();
        this.initShenli();
        this.initFlag();
        if (record.invisible) this.setInvisible(true);
    }

    override checkHide(): void {
        this.checkSystemSet(Setting.hideOthers);
    }

    override checkSystemSet(setting: number): void {
        const isOn = Boolean(gd.player.getSetState(setting));
        const { _entityInfo: plate, fighterObject: record } = this;
        switch (setting) {
            case Setting.hideOthers:
            case Setting.hideFriends:
                if (!this.isOwn) this.hideDisplay(isHidden(record));
                break;
            case Setting.noEffects:
                this.updateSoulRing();
                this.updateDouQi();
                break;
            case Setting.fullDetail:
                if (this.isOwn) break;
                this.redress();
                this.replay();
                break;
            case Setting.hitPoints:
                plate?.showBloadValue(isOn);
                showHitPoints(this);
                break;
            case Setting.guilds:
                this.updateUnionName(record.unionName);
                break;
            case Setting.titles:
                plate?.setTitle(record.titleId, this.showsTitles, record.titleId1, record.titleId2);
                plate?.setHuiJi(record.fashionHuiJiId, this.showsTitles);
                plate?.setGuanZHi(record.gzLevel, this.showsTitles);
                break;
            case Setting.names:
                if (isOn) plate?.showText(EntityInfoType.NICKNAME);
                else plate?.hideText(EntityInfoType.NICKNAME);
                break;
            case Setting.bars:
                if (isOn) {
                    showHitPoints(this);
                    this.setshield(record.shield, record.maxShield, true);
                } else plate?.hideBlood();
                break;
            case Setting.careers:
                plate?.showOrHideCareer(record.truehp, record.maxHp, record.level, record.career, isOn);
        }
    }

    override changeZuoqiAnimal(): void {
        if (!this.fighterObject.zuoqiModel) return;
        super.changeZuoqiAnimal();
        this.placeAuras();
    }

    override die(): void {
        super.die();
        this.changeSeat();
    }

    override onExitDead(): void {
        super.onExitDead();
        this.changeSeat();
    }

    override hideDisplay(hidden: boolean): void {
        if (hidden !== this._hideDisplay) super.hideDisplay(hidden);
    }

    /** For the own player the cell decides on safety and on circles that may be seized. */
    override setPosition(gridX: number, gridY: number): void {
        super.setPosition(gridX, gridY);
        const own = emIns.firstPlayer;
        if (own && own.uid !== this.uid) return;
        if (!own) {
            setInCircle(false); // what began before the map was left, or the line was cut, is over
            return;
        }
        const { state, npcId } = Logic.checkRoundPos(gridX, gridY);
        this.updateSafe();
        if (state === INSIDE && !gd.arpgInst.isDuoqi) gd.crossunionoccupy.curNpcId = npcId;
        setInCircle(state === INSIDE);
        if (this.fighterObject.invisible) this.setInvisible(true);
    }

    updateSafe(): void {
        if (emIns.firstPlayer?.uid !== this.uid) return;
        const isSafe = gd.map.isSafe(this.gridX, this.gridY);
        if (isSafe === gd.arpgInst.issafe) return;
        gd.arpgInst.issafe = isSafe;
        gd.player.sendNotif(Notif.safeZoneChanged);
    }

    override setBlood(hp: number, maxHp: number, isShown = false, isNumberShown = true): void {
        const { level, career } = this.fighterObject;
        const hasCareer = Boolean(gd.player.getSetState(Setting.careers));
        this._entityInfo?.setBlood(hp, maxHp, isShown, false, isNumberShown, hasCareer, career, level);
    }

    /** The ring of the soul. */
    updateSoulRing(): void {
        const effect = this.showsLookEffects ? cm.title[this.fighterObject.fazhenId]?.specially : 0;
        const scale = (cm.effect[effect ?? 0]?.show || 100) * RING_SIZE;
        this.soulRingEff.show(effect, { pos: BELOW, scale });
    }

    destroySoulRing(): void {
        this.soulRingEff.clear();
    }

    /** The fighting aura: its look from the wardrobe, else its two halves. */
    updateDouQi(): void {
        const { dqfashionId, douqiCfgId } = this.fighterObject;
        const isShown = this.showsLookEffects;
        const y = this.isRiding ? -AURA_HIGHER : 0;
        const [front = 0, back = 0] = readNumbers(cm.douqi[douqiCfgId]?.specialres ?? '');
        this.dqFashionEff.show(isShown && dqfashionId ? cm.title[dqfashionId]?.specially : 0, { y });
        this.dqEff.show(isShown && !dqfashionId ? front : 0, { x: -50, y });
        this.dqEff1.show(isShown && !dqfashionId ? back : 0, { y });
    }

    destroyDqEff(): void {
        this.dqEff.clear();
        this.dqEff1.clear();
    }

    destroyDqFashionEff(): void {
        this.dqFashionEff.clear();
    }

    /** The aura of the player's privileges. */
    initShenli(): void {
        const level = this.isOwn ? gd.shenbing.tequanInfo : this.fighterObject.teQuan;
        this._shenliEffect.show(level > 0 ? readNumbers(globalText(PRIVILEGE_AURAS))[level - 1] : 0);
    }

    destroyShenliEff(): void {
        this._shenliEffect.clear();
    }

    /** The sign of the divine weapons, by its level. */
    setFaQiEffect(level: number): void {
        const row = level >= 1 ? cm.killVip[level] : undefined;
        const y = (row?.pointy ?? 0) - (this.isRiding ? SIGN_HIGHER : 0);
        this._faQiEffect.show(row?.verticalDrawing, { x: row?.pointx, y, scale: row?.size });
    }

    destroyFaQiEff(): void {
        this._faQiEffect.clear();
    }

    initFlag(): void {
        const { isWzzbMap, wzzbFightInfo } = gd.honourbattle;
        if (isWzzbMap && wzzbFightInfo?.qiZhiRid.equals(this.realUid)) this.setFlag(true);
    }

    /** The banner that its bearer carries. */
    setFlag(isOn: boolean): void {
        if (isOn === this._flagOn) return;
        this._flagOn = isOn;
        this._flagEffect.show(isOn ? FLAG : 0, { y: -120, scale: 10 });
    }

    destroyflagEff(): void {
        this._flagEffect.clear();
    }

    updateWeiWangLevel(level: number): void {
        this.fighterObject.weiWangLevel = level;
        this._entityInfo?.setWeiWang(this.fighterObject.zhenyingId, level);
    }

    updateJingJieLevel(realm: number): void {
        this.fighterObject.jingJieCfgId = realm;
        if (realm) this._entityInfo?.setJingJie(realm);
    }

    updateGuanZhiLevel(level: number): void {
        if (!level) return;
        this.fighterObject.gzLevel = level;
        this._entityInfo?.setGuanZHi(level, this.showsTitles);
    }

    /** A colour that is given stays, whatever becomes of guilds; without one, guild and deeds decide. */
    updateNameColor(colour = this.sideColour): void {
        this.sideColour = colour;
        const { unionId, punishmentNum, criminal } = this.fighterObject;
        if (this._entityInfo) this.setNameColor(colour || Logic.getColorByUnionId(unionId, punishmentNum, criminal));
    }

    /** The titles over the name; -1 leaves one as it is. */
    updateTitle(title: number, title1: number, title2: number): void {
        this._entityInfo?.setTitle(title, this.showsTitles, title1, title2);
    }

    override updateUnionName(name: string): void {
        super.updateUnionName(name);
        if (!gd.player.getSetState(Setting.guilds)) this._entityInfo?.hideText(EntityInfoType.UNIONNAME);
    }

    /** The player sees itself pale, others not at all. */
    setInvisible(invisible: boolean): void {
        this.fighterObject.invisible = invisible;
        if (this.animal) this.animal.alpha = invisible ? HALF_SEEN : 1;
        this.checkDisplayInview();
    }

    override dispose(): void {
        if (this.isDisposed) return;
        const record = this.fighterObject;
        super.dispose();
        this._flagOn = false;
        if (record instanceof PlayerObject) record.dispose();
    }

    protected override get isUnseen(): boolean {
        return Boolean(this.fighterObject.invisible) && !this.isOwn;
    }

    protected override get skins(): Skins {
        const skins = super.skins;
        const isChanged = this.isRiding || this.fighterObject.bianshenModel > 0;
        if (this.isOwn || isChanged || gd.player.getSetState(Setting.fullDetail)) return skins;
        const head = Logic.getHatModel(gd.player.career, gd.player.sex);
        return { body: PLAIN_BODY, weapon: 0, head, weaponEffect: 0, wing: 0 };
    }

    protected override initInfo(plate: EntityInfo): void {
        const record = this.fighterObject;
        const { name, fengHName, fengHColor, unionName, truehp, maxHp } = record;
        plate.setTexts(EntityInfoType.NICKNAME, name, Boolean(gd.player.getSetState(Setting.names)));
        if (fengHName) plate.setTexts(EntityInfoType.JUNXIANNAME, fengHName, true, fengHColor);
        this.updateNameColor();
        this.updateUnionName(unionName);
        this.checkSystemSet(Setting.titles);
        this.updateWeiWangLevel(record.weiWangLevel);
        this.updateJingJieLevel(record.jingJieCfgId);
        plate.setBlueZuan(record.blueBean);
        const isHurt = this.isOwn || truehp < maxHp;
        this.setBlood(truehp, maxHp, isHurt, isHurt);
        this.setshield(record.shield, record.maxShield, true);
    }

    /** Whoever falls lies beside his mount, and sits on it again when he lives. */
    private changeSeat(): void {
        if (!this.fighterObject.zuoqiModel) return;
        this.redress();
        this.placeAuras();
    }

    /** Auras and signs sit higher over a rider. */
    private placeAuras(): void {
        this.updateDouQi();
        this.setFaQiEffect(this.fighterObject.shenBingVipLevel);
    }

    private get showsTitles(): boolean {
        return cm.map[gd.map.curMapId]?.cls !== NO_TITLES && Boolean(gd.player.getSetState(Setting.titles));
    }

    private get showsLookEffects(): boolean {
        return !gd.player.getSetState(Setting.noEffects);
    }
}

/** Tells the windows when the own player steps into a circle, or out of it. */
function setInCircle(isInside: boolean): void {
    if (isInside === gd.arpgInst.isDuoqi) return;
    gd.arpgInst.isDuoqi = isInside;
    gd.player.sendNotif(Notif.captureCircleChanged);
}

/** Whether the settings hide another player: everybody, or friends as the mode of fighting has them. */
function isHidden({ uid, unionId, asuramId }: PlayerObject): boolean {
    const { player, arpgInst, group, union } = gd;
    if (player.getSetState(Setting.hideOthers)) return true;
    if (!player.getSetState(Setting.hideFriends)) return false;
    switch (arpgInst.fightModel) {
        case 1:
            return group.isTeamMenber(uid);
        case 2:
            return union.haveUnion && Boolean(player.unionid?.equals(unionId));
        case 6:
        case 7:
            return !player.asuramid?.isZero() && Boolean(player.asuramid?.equals(asuramId));
        default:
            return false;
    }
}
